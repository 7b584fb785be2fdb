# Nothing that the player does is lost, however fast it comes. The scene logs what reaches it.

# echoes LINE…: these are the last things that arrived, in this order.
echoes() { [ "$(sed -n 's/^Information: Input: //p' "$folder/log" | tail -n $#)" = "$(printf '%s\n' "$@")" ]; }

start_test_scene Window/Input
eventually echoes ready

clicks=() moves=()
for x in {100..1300..50}; do
  moves+=(mousemove "$x" 500 mousedown 1 mouseup 1)
  clicks+=("click Primary $x,500")
done
xdotool "${moves[@]}"
expect "25 instant clicks arrive, each at its place" eventually echoes "${clicks[@]}"

xdotool mousemove 300 600 mousedown 1 mousemove 700 650 mouseup 1 mousedown 3 mouseup 3 \
  mousedown 4 mouseup 4 mousemove 900 650 mousedown 5 mouseup 5 key --delay 0 q 1 Left
expect "drag, right click, wheel and keys arrive in order" eventually echoes \
  "drag 300,600 700,650" "click Secondary 700,650" "wheel 1 700,650" "wheel -1 900,650" "key Q" "key Alpha1" "key LeftArrow"

# What is typed before the field has taken the keyboard isn't text yet, so this may need a second try.
types() {
  click 800 40
  sleep 0.5
  press ctrl+a N e x BackSpace l ctrl+a ctrl+c End ctrl+v Return
  sleep 0.5
  logs "Input: text NelNel$"
}
expect "text is typed, copied and pasted" eventually types
