import { bridge } from './bridge';
import { platform } from './platform';

const isBrowserOnline = () => bridge.navigator?.onLine ?? true;

/** The device's connection with the constants that name its types; a browser tells only whether it is online. */
function deviceConnection() {
  const connection = bridge.navigator?.connection;
  const types = bridge.Connection;
  if (!connection || !types) return undefined;
  const { type = types.UNKNOWN } = connection;
  const isWifi = type === types.WIFI || type === types.ETHERNET;
  // Devices are connected by mobile networks, too, whose kind they can't tell.
  const isOnline = type === types.UNKNOWN ? isBrowserOnline() : type !== types.NONE;
  return { types, type, isWifi, isCellular: isOnline && !isWifi };
}

export const isWifiConnection = () => deviceConnection()?.isWifi ?? isBrowserOnline();

export const isCellularConnection = () => deviceConnection()?.isCellular ?? isBrowserOnline();

export const isNetworkOnline = () => isWifiConnection() || isCellularConnection();

export const isOnlineOrWeb = () => platform.isWeb() || isNetworkOnline();

export function getConnectionName(): string {
  const connection = deviceConnection();
  if (!connection) return '';
  return (connection.isCellular && connection.type) || connection.types.WIFI;
}
