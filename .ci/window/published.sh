# The folder that a player gets: it runs from anywhere, without the SDK. Those for the other systems are only built.

# for_system RID COMMAND: apart from the build that the other checks use.
for_system() { dotnet "${@:2}" src/Desktop -r "$1" -p:SelfContained=true --artifacts-path "$folder/artifacts" -clp:ErrorsOnly >"$folder/log" 2>&1; }
publishes() { for_system "$1" publish -c Release -o "$folder/$1"; }

for system in win-x64 osx-arm64; do
  if for_system "$system" restore; then
    expect "it is built for $system" publishes "$system"
  else
    echo "The runtime packs for $system can't be restored, so it isn't built."
  fi
done

expect "it is built for linux-x64" publishes linux-x64
expect "it names whose work it holds" grep -q "^SkiaSharp .*MIT" "$folder/linux-x64/licences/packages.txt"
cd /
start env DOTNET_ROOT=/nowhere PATH=/nowhere "$folder/linux-x64/Ironwake" --verbose
expect "it reaches its first screen" eventually logs "SceneLoaded callback received for 'ScreensScene'"
expect "it is drawn" eventually shows_a_picture
expect "it signs in to its own services" eventually logs 'Auth result: IsSignedIn=True'
expect "it quits when asked" quit
