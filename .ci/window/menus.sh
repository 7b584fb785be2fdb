# From the first screen into a battle, with real clicks.

start_game
expect "the game reaches its first screen" eventually logs "SceneLoaded callback received for 'ScreensScene'"

# A click that comes while the loading screen still covers the button is lost, as it should be.
plays() {
  click 1346 826
  sleep 1
  logs "to=BattleScene"
}
expect "a click on Play leaves the menus" eventually plays
expect "the battle begins" eventually logs "SceneLoaded callback received for 'BattleScene'"
expect "it is drawn" eventually shows_a_picture
expect "the game quits from there" quit
