cd /tmp/team/shell; [ "$1" = build ] && { nice taskset -c 0-4 node tools/run.mjs build > .build.log 2>&1 || { tail .build.log; exit 1; }; }
kill $(cat .pid) 2>/dev/null; sleep .5
PORT=$(cat .port) setsid nohup taskset -c 0-4 node --import tsx backend/main.ts > .server.log 2>&1 < /dev/null & echo $! > .pid
for i in $(seq 100); do curl -s -o /dev/null localhost:4181 && break; sleep .3; done; echo up
