# What a battle sends to the sound device, written to a file by SDL's disk driver.

export SDL_AUDIO_DRIVER=disk SDL_AUDIO_DISK_OUTPUT_FILE=$folder/sound SDL_AUDIO_FORMAT=F32LE SDL_AUDIO_CHANNELS=2 SDL_AUDIO_FREQUENCY=44100

# samples CONDITION: how many of them meet it.
samples() { od -An -v -tf4 -w4 "$folder/sound" 2>/dev/null | awk "{ level = \$1 < 0 ? -\$1 : \$1 } $1 { n++ } END { print n + 0 }"; }

is_heard_for_3_seconds() { [ "$(samples 'level > 0.003')" -gt $((3 * 2 * 44100)) ]; }

start_game --scene BattleScene
expect "a battle is heard" eventually is_heard_for_3_seconds
quit
expect "its sound isn't clipped" test "$(samples 'level >= 1 || /nan|inf/')" -eq 0
