import { bridge } from './bridge';
import { platform } from './platform';

/** The device's connection with the constants that name its types; a browser tells only whether it is online. */
function deviceConnection() {
  const connection = bridge.navigator?.connection;
  const types = bridge.Connection;
  if (!connection || !types) return undefined;
  const { type } = connection;
  return {
    types,
    type,
    isWifi: type === types.WIFI || type === types.ETHERNET,
    isCellular: [types.CELL, types.CELL_2G, types.CELL_3G, types.CELL_4G, types.CELL_5G].some((cell) => cell === type),
  };
}

const isBrowserOnline = () => bridge.navigator?.onLine ?? true;

export const isWifiConnection = () => deviceConnection()?.isWifi ?? isBrowserOnline();

export const isCellularConnection = () => deviceConnection()?.isCellular ?? isBrowserOnline();

export const isNetworkOnline = () => isWifiConnection() || isCellularConnection();

export const isOnlineOrWeb = () => platform.isWeb() || isNetworkOnline();

export function getConnectionName(): string {
  const connection = deviceConnection();
  if (!connection) return '';
  return (connection.isCellular && connection.type) || connection.types.WIFI;
}
