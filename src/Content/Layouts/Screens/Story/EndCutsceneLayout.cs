using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>After the finale: the highest office leaves its orbit, comes down in the sea, and gives up an address. It has no music.</summary>
internal static class EndCutsceneLayout
{
    private static readonly Colour Vapour = Colour.FromHex("#f6e6ec90");

    private static readonly EffectRow Trail = new()
    {
        Parts = [new EffectPart { Look = EffectLook.BlastSmoke, Amount = 0.4f }, new EffectPart { Look = EffectLook.Billows, Amount = 0.25f }],
    };

    /// <summary>Something large and hot falls into the sea.</summary>
    private static readonly EffectRow Splash = new()
    {
        Sound = "Explosions/nuke",
        Parts =
        [
            new EffectPart { Look = EffectLook.Flash, Scale = 4, Duration = 2 },
            new EffectPart { Look = EffectLook.Puff, Scale = 4.5f, Amount = 2.5f, Duration = 1.8f, AtInS = 0.15f, YInM = 3, Colour = Vapour },
            new EffectPart { Look = EffectLook.BaseSurge, Scale = 2.4f, Amount = 1.5f, Colour = Vapour },
            new EffectPart { Look = EffectLook.Billows, Scale = 2.2f, Duration = 0.7f, YInM = 1 },
            new EffectPart { Look = EffectLook.Spray, Scale = 2.4f, Amount = 2, Duration = 1.2f },
            new EffectPart { Look = EffectLook.Spray, Scale = 2, Duration = 1.1f, AtInS = 0.15f, XInM = -3 },
            new EffectPart { Look = EffectLook.Spray, Scale = 2, Duration = 1.1f, AtInS = 0.15f, XInM = 3 },
            new EffectPart { Look = EffectLook.Spray, Scale = 1.5f, AtInS = 0.35f, XInM = -6.5f },
            new EffectPart { Look = EffectLook.Spray, Scale = 1.5f, AtInS = 0.35f, XInM = 6.5f },
            new EffectPart { Look = EffectLook.Debris, Scale = 1.6f, Amount = 2, Duration = 1.6f },
            new EffectPart { Look = EffectLook.Shockwave, Scale = 3.5f, Duration = 1.8f },
            new EffectPart { Look = EffectLook.Steam, Scale = 1.3f, AtInS = 0.3f, Colour = Vapour, Plane = EffectPlane.OverWater },
        ],
        SeaLights = [new SeaLightRow(WidthInM: 26, TimeInS: 1.6f)],
    };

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
        film.Explode(2.4f, place, ExplosionType.Explosion100, x: -400, altitude: 690, scale: 1.4f);
        film.Explode(3.3f, place, ExplosionType.Explosion150, x: 330, altitude: 660, scale: 1.4f);
        film.Explode(4.4f, place, ExplosionType.Explosion150, x: 0, altitude: 500, scale: 3);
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
        for (float at = 11; at < 14.6f; at += 0.08f)
        {
            Vector2 behind = Vector2.Lerp(start, end, (at - 10.7f) / 4.9f);
            film.Play(at, place, Trail, behind.X + 30, behind.Y + 90);
        }

        film.Play(11, "Buildings/lift-off");
        film.Play(14.8f, place, Splash, x: 350, altitude: 0);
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
        film.Say(26.6f, 30, speaker: null, "EndCutscene/Question");
        film.Say(30.2f, 35.6f, president, "EndCutscene/Address");
        film.Say(35.8f, 39, speaker: null, "EndCutscene/Start");
        film.Say(39.2f, float.PositiveInfinity, Cutscenes.Drones, "EndCutscene/Stamp");
        film.Play(39.2f, "Buildings/yard-bell");
    }
}
