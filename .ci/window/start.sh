# The game as a player starts and ends it.

has_an_icon() { xprop -name Ironwake -notype 32c _NET_WM_ICON 2>/dev/null | grep -q '= 128, 128'; }

has_two_windows() { [ "$(xwininfo -root -children | grep -c '"Ironwake"')" -eq 2 ]; }

# is_refused EXIT_CODE WORDS COMMAND…
is_refused() {
  timeout "$PATIENCE_IN_S" "${@:3}" >"$folder/refusal" 2>&1
  [ $? -eq "$1" ] && grep -qF -- "$2" "$folder/refusal"
}

# The topmost window is listed first.
closes_box() {
  xdotool windowfocus "$(xwininfo -root -children | awk '/"Ironwake"/ { print $1; exit }')" key Escape
  sleep 1
  ! has_two_windows
}

# Nobody reads the terminal of a game that was started by a double-click. Each desktop shows the box in its own way.
is_refused_in_a_box() {
  (eventually has_two_windows && eventually closes_box) &
  is_refused "$@" && wait $!
}

start_game
expect "the game draws a picture" eventually shows_a_picture
expect "its window has an icon" eventually has_an_icon
expect "a second copy on the same saved game is refused" is_refused_in_a_box 3 --saveSuffix "$GAME"
expect "without a screen it says so" is_refused 1 "No window can be opened" env -u DISPLAY "$GAME" --saveSuffix other
expect "a home that can't be written stops nobody" \
  is_refused 1 "No window can be opened" env -u DISPLAY -u IRONWAKE_DATA -u XDG_DATA_HOME HOME=/dev/null "$GAME"
expect "it quits when asked" quit
expect "it has saved" test -s "$IRONWAKE_DATA/GameModel.iwms"
