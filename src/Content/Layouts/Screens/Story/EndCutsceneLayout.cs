using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>After the finale: the highest office leaves its orbit, comes down in the sea, and gives up an address. It has no music.</summary>
internal static class EndCutsceneLayout
{
    public static void Build(Scene scene)
    {
        Film film = new(scene, lengthInS: 42);
        AddOrbit(film);
        AddFall(film);
        AddParley(film);
        film.RunAsCutscene();
    }

    private static void AddOrbit(Film film)
    {
        Place place = film.AddShot(0, 10).AddPlace(Skies.Midnight, new PlaceView { Horizon = 1.2f, Light = (0, 560, 700) });
        Prop office = place.AddProp();
        place.AddLandmark("OrbitalOffice", x: 0, length: 1200, altitude: 1, on: office);

        film.Play(0.2f, "Ambient/wind");
        film.Play(1, "Buildings/siren");
        film.During(4.5f, 10, time => office.Move(
            -140 * Easing.In.Apply(time), altitude: 340 - 620 * Easing.In.Apply(time), tilt: -30 * Easing.InOut.Apply(time)));
        film.Explode(2.4f, place, x: -400, altitude: 690, size: 240, "Explosions/small");
        film.Explode(3.3f, place, x: 330, altitude: 660, size: 300);
        film.Explode(4.4f, place, x: 0, altitude: 480, size: 620, "Explosions/bomb");
        film.Say(5, 9.6f, new TextKey(TableName.Story, StaticData.LevelTrashTalk[LevelStages.DONE_INTERSTITIAL_LEVEL].EnemyNameKey), "EndCutscene/Descent");
    }

    private static void AddFall(Film film)
    {
        Vector2 start = new(-420, 900);
        Vector2 end = new(420, -160);
        Place place = film.AddShot(10, 21).AddPlace(Skies.Purple, new PlaceView { Horizon = Cutscenes.Horizon, Light = (420, 700, 300) });
        Prop ship = place.AddPlayersShip(length: 640);
        Prop office = place.AddProp();
        place.AddLandmark("OrbitalOffice", x: 0, length: 300, altitude: 1, on: office);
        film.During(10.5f, 15.4f, time =>
        {
            Vector2 at = Vector2.Lerp(start, end, time);
            office.Move(at.X, at.Y, tilt: -70 * time);
        });

        // Its trail is a string of small explosions along its way.
        for (float at = 11; at < 14.6f; at += 0.12f)
        {
            Vector2 behind = Vector2.Lerp(start, end, (at - 10.7f) / 4.9f);
            film.During(at, at + 2.4f, place.AddBlast(behind.X + 30, behind.Y + 90, size: 110, hasWave: false));
        }

        film.Play(11, "Buildings/lift-off");
        film.Explode(14.8f, place, x: 330, altitude: 60, size: 900, "Explosions/nuke");
        film.During(14.9f, 19, place.AddSplash(x: 330, height: 680));
        film.Play(15, "Ambient/splash-in");
        film.During(15.6f, 21, time => ship.Move(-560, altitude: 0, tilt: 6 * MathF.Sin(time * 3 * MathF.Tau) * (1 - time)));
        film.Say(17, 20.6f, Cutscenes.Drones, "EndCutscene/Splash");
    }

    private static void AddParley(Film film)
    {
        ScreenFrame shot = film.AddShot(21);
        Place place = shot.AddPlace(Skies.Sunrise, new PlaceView { Horizon = Cutscenes.Horizon, Light = (0, 620, 440) });
        place.AddLandmark("OrbitalOffice", x: 0, length: 860, on: place.AddProp().Move(-30, altitude: -190, tilt: -14));
        foreach (float x in (ReadOnlySpan<float>)[-400, -250, 260, 400])
            place.AddLandmark("Buoy", x, length: 44);

        TextKey president = shot.AddParley(LevelStages.DONE_INTERSTITIAL_LEVEL, "taunt");
        film.Play(21, "Ambient/sea");
        film.Say(22, 26.4f, president, "EndCutscene/Landing");
        film.Say(26.6f, 30, Cutscenes.Charlie, "EndCutscene/Question");
        film.Say(30.2f, 35.6f, president, "EndCutscene/Address");
        film.Say(35.8f, 39, Cutscenes.Charlie, "EndCutscene/Start");
        film.Say(39.2f, float.PositiveInfinity, Cutscenes.Drones, "EndCutscene/Stamp");
        film.Play(39.2f, "Buildings/yard-bell");
    }
}
