# The game signs in to its own services, and to a server's.

SERVER=src/Server/bin/Release/net10.0/Ironwake.Server

start_game
expect "without any set-up the game signs in" eventually logs 'Auth result: IsSignedIn=True'
expect "it quits when asked" quit
expect "it has logged no error" logs_no_error

IRONWAKE_DATA=$folder/server timeout 300 "$SERVER" --urls https://127.0.0.1:0 >"$folder/server.log" 2>&1 &
server=$!
program=$server
expect "a server prints its address and fingerprint" eventually grep -q -- '--server https://.*#' "$folder/server.log"
start_game --server "$(sed -n 's/.*--server //p' "$folder/server.log")"
expect "the saved game goes up to it" eventually logs 'UPLOAD OK'
expect "the game quits" quit
program=$server
expect "the server ends when asked" quit
