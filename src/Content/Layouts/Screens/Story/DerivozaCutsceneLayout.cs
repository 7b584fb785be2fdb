using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>After the victory over the first Derivoza: it sinks, its captain reads the address, and the letter travels on.</summary>
internal static class DerivozaCutsceneLayout
{
    private static readonly EffectRow Muzzle = new()
    {
        Sound = "Firing/artillery",
        Parts =
        [
            new EffectPart { Look = EffectLook.MuzzleSmoke, Scale = 1.2f },
            new EffectPart { Look = EffectLook.MuzzleFlash, Scale = 1.2f },
            new EffectPart { Look = EffectLook.MuzzleStar, Scale = 1.2f },
        ],
    };

    public static void Build(Scene scene)
    {
        Film film = new(scene, lengthInS: 44);
        AddSinking(film);
        AddParley(film);
        AddDeparture(film);
        film.RunAsCutscene();
    }

    private static void AddSinking(Film film)
    {
        Place place = film.AddShot(0, 11).AddPlace(Skies.Dusk, new PlaceView { Horizon = Cutscenes.Horizon, Light = (380, 560, 520) });
        place.AddPlayersShip(length: 640).Move(-560);
        Prop serpent = place.AddProp();
        place.AddSilhouette("Bosses/Derivoza", x: 0, length: 980, facesLeft: true, on: serpent);

        film.Play(1.2f, "Unfolding/roar");
        film.During(6, 11, time => serpent.Move(420, altitude: -620 * Easing.In.Apply(time), tilt: -22 * Easing.InOut.Apply(time)));
        film.Fire(2, place, Muzzle);
        film.Explode(2.6f, place, ExplosionType.Explosion150, x: 330, altitude: 110, scale: 1.3f);
        film.Fire(3.4f, place, Muzzle);
        film.Explode(4, place, ExplosionType.BombExplosion, x: 600, altitude: 130, scale: 1.3f);
        film.Fire(4.6f, place, Muzzle with { Sound = "Firing/big-cannon" });
        film.Explode(5.2f, place, ExplosionType.Explosion150, x: 170, altitude: 420, scale: 1.6f);
        film.Play(6, place, HullDeathRecipe.Blasts, x: 480, altitude: 0);
        film.Play(8.4f, "Ambient/splash-in");
        film.Say(7, 10.6f, Cutscenes.Drones, "DerivozaCutscene/Down");
    }

    private static void AddParley(Film film)
    {
        ScreenFrame shot = film.AddShot(11, 34);
        Place place = shot.AddPlace(Skies.Midnight, new PlaceView { Horizon = Cutscenes.Horizon, Light = (0, 560, 380), Skyline = "TableMountain" });
        place.AddSilhouette("Bosses/Derivoza", x: 0, length: 760, facesLeft: true, on: place.AddProp().Move(230, altitude: -210, tilt: -18));
        place.AddSmoke(x: 150, altitude: 16, height: 420);
        TextKey derivoza = shot.AddParley(LevelStages.CUTSCENE_LEVEL);

        film.Say(12, 16, derivoza, "DerivozaCutscene/Question");
        film.Say(16.2f, 20, speaker: null, "DerivozaCutscene/Address");
        film.Say(20.2f, 25, derivoza, "DerivozaCutscene/Mechanic");
        film.Say(25.2f, 28.4f, speaker: null, "DerivozaCutscene/Where");
        film.Say(28.6f, 33.6f, derivoza, "DerivozaCutscene/Answer");
    }

    private static void AddDeparture(Film film)
    {
        Place place = film.AddShot(34).AddPlace(Skies.Sunrise, new PlaceView { Horizon = Cutscenes.Horizon, Light = (240, 640, 460) });
        Prop ship = place.AddPlayersShip(length: 900);
        place.AddLandmark("Buoy", x: -780, length: 60);
        film.During(34, 44, time => ship.Move(float.Lerp(-420, 160, Easing.Out.Apply(time))));
        film.Play(35, "Buildings/yard-bell");
        film.Say(35.4f, float.PositiveInfinity, Cutscenes.Drones, "DerivozaCutscene/Home");
    }
}
