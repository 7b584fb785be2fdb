# A private match between two games through a server, from its code to the results. The guest builds boats until the host sinks.

SERVER=src/Server/bin/Release/net10.0/Ironwake.Server
LONGEST_BATTLE_IN_S=900

# The tools ask one program and one log: "as NAME" says whose.
declare -A programs
as() {
  program=${programs[$1]}
  ln -sf "$1.log" "$folder/log"
}

launch() { # launch NAME COMMAND…
  touch "$folder/$1.log"
  "${@:2}" >>"$folder/$1.log" 2>&1 &
  programs[$1]=$!
  others+=" $!"
  as "$1"
}

join_game() { launch "$1" "$GAME" --verbose --size 800x450 --data "$folder/$1" --server "$address" "${@:2}"; }

# A window opens in the middle of the screen, from 400, 225 on. The host's makes room, and the guest's is clicked there.
make_room() { xdotool search --onlyvisible --name Ironwake windowmove %1 1200 0; }

is_red() { [ "$(import-im6 -window root -crop "1x1+$1+$2" miff:- | convert-im6 - -format '%[fx:r > 0.6 && g < 0.45]' info:)" = 1 ]; }
click_when_red() { eventually is_red "$1" "$2" && click "$1" "$2"; }

# The menu of a finished naval factory: four drones are enough for the first ship, but not for the second.
offers_boats() {
  click 812 381
  sleep 1
  # In this order, or the build menu that is just closing would do.
  ! is_red 512 558 && is_red 442 558
}

launch server env IRONWAKE_DATA="$folder/server" "$SERVER" --urls https://127.0.0.1:0
expect "a server starts" eventually logs 'join with: --server https://.*#'
address=$(sed -n 's/.*--server //p' "$folder/log")

join_game host 'ironwake://join?code=h:anybody'
expect "the host opens a private lobby" eventually logs "Created lobby .* with code"
make_room
join_game guest --join "$(sed -nE "s/.*Created lobby .* with code '([A-Z0-9]+)'.*/\1/p" "$folder/log")"
for name in host guest; do
  as $name
  expect "the battle begins for the $name" eventually logs "Countdown complete"
done

click 432 642
expect "the guest chooses a naval factory" click_when_red 582 558
expect "and its place" click_when_red 812 381
PATIENCE_IN_S=$LONGEST_BATTLE_IN_S expect "the host builds it for the guest" eventually offers_boats
click 442 558
PATIENCE_IN_S=$LONGEST_BATTLE_IN_S expect "the guest is told of its victory" eventually logs "Complete Battle Client RPC WasVictory: True"

for name in guest host; do
  as $name
  expect "the $name sees the results" eventually logs "POPULATE DESTRUCTION SCREEN hasSnapshot=True isDisconnected=0"
done
expect "the host knows that it has lost" logs "SERVER Complete Battle is Victory False"

for name in guest host server; do
  as $name
  expect "the $name ends when asked" quit
  expect "the $name has logged no error" logs_no_error
done
