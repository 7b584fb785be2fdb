# What a check of the real window is written with. A check is a file NAME.sh beside this one. It runs in a shell of
# its own, with an empty virtual screen of 1600 x 900 and a scratch folder, $folder, which holds the game's data too.
# Checks never count on the machine's speed: they wait for what they expect. One that runs several programs lists them in $others.

GAME=src/Desktop/bin/Release/net10.0/Ironwake
TEST_SCENES=src/TestScenes/bin/Release/net10.0/Ironwake.TestScenes
PATIENCE_IN_S=${PATIENCE_IN_S:-90}

# expect WHAT COMMAND…: one line of the verdict.
expect() {
  local what=$1
  shift
  "$@" && { echo "OK: $what"; return; }
  echo "FAILED: $what"
  tail -n 12 "$folder/log" | sed "s/^/    /"
}

# eventually COMMAND…: tries until it succeeds, or the program has ended.
eventually() {
  local end=$((SECONDS + PATIENCE_IN_S))
  until "$@"; do
    [ $SECONDS -lt $end ] && is_running || return 1
    sleep 0.3
  done
}

start_game() { start "$GAME" --verbose "$@"; }
start_test_scene() { start "$TEST_SCENES" "$1"; }

start() {
  : >"$folder/log" # The program itself empties it too late for whoever reads it at once.
  "$@" >"$folder/log" 2>&1 &
  program=$!
}

is_running() { kill -0 "${program:-none}" 2>/dev/null; }
has_ended() { ! is_running; }

# Asks the program to quit, as the system does. Succeeds if it ends well.
quit() {
  kill "$program"
  eventually has_ended
  has_ended && wait "$program"
}

# Pixels count from the upper left. Press and release come in the same instant, as from a touchpad.
click() { xdotool mousemove "$1" "$2" click 1; }
press() { xdotool key "$@"; }

logs() { grep -qE "$1" "$folder/log"; }
logs_no_error() { ! grep -A 8 '^Error' "$folder/log"; }

shows_a_picture() {
  [ "$(import-im6 -window root miff:- | identify-im6 -format '%k' -)" -gt 500 ]
}

# run_check FILE
run_check() {
  local display
  folder=$(mktemp -d)
  mkfifo "$folder/display"
  exec 3<>"$folder/display"
  Xvfb -displayfd 3 -screen 0 1600x900x24 -nolisten tcp -noreset >/dev/null 2>&1 &
  screen=$!
  trap 'kill -9 ${program:-} ${others:-} 2>/dev/null; kill $screen; wait 2>/dev/null; rm -rf "$folder"' EXIT
  read -r -t 30 display <&3 || return

  unset WAYLAND_DISPLAY
  export DISPLAY=:$display IRONWAKE_DATA=$folder/data SDL_AUDIO_DRIVER=dummy
  source "$1" || return
  expect "no error is logged" logs_no_error
}
