# A PostgreSQL of the tests' own, on a free port of 127.0.0.1. It lasts for one command.

# with_postgres COMMAND…: runs it with the connection string in IRONWAKE_TEST_POSTGRES.
with_postgres() (
  ls /usr/lib/postgresql/*/bin/initdb >/dev/null 2>&1 || { apt-get update -qq && apt-get install -y -qq postgresql >/dev/null; } || exit
  bin=$(ls -d /usr/lib/postgresql/*/bin | sort -V | tail -n 1)
  folder=$(mktemp -d)
  password=$(head -c 16 /dev/urandom | od -An -tx1 | tr -d ' \n')
  echo "$password" >"$folder/password"

  # It refuses to run as root.
  owner=()
  [ "$(id -u)" -ne 0 ] || { owner=(runuser -u postgres --); chown -R postgres "$folder"; }
  postgres() { (cd "$folder" && "${owner[@]}" "$bin/$1" -D "$folder/data" "${@:2}" >/dev/null); }

  trap 'postgres pg_ctl stop -m immediate; rm -rf "$folder"' EXIT
  postgres initdb -U ironwake -A scram-sha-256 --pwfile password -E UTF8 --no-locale --no-sync || exit
  for _ in 1 2 3 4 5; do
    port=$((20000 + RANDOM % 10000))
    postgres pg_ctl start -w -l log -o "-h 127.0.0.1 -p $port -k $folder -c fsync=off" || continue
    IRONWAKE_TEST_POSTGRES="Host=127.0.0.1;Port=$port;Database=postgres;Username=ironwake;Password=$password" "$@"
    exit
  done
  exit 1
)
