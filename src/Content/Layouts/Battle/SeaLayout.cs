using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Content.Layouts.Battle;

/// <summary>The sea as things in a battle meet it: its surface, its bed, its ends and its sounds.</summary>
public static class SeaLayout
{
    /// <summary>Nothing that fights comes so far from the middle.</summary>
    private const float HalfWidthInM = 150;

    /// <summary>Bullets that miss an aircraft never come down. Nothing that does flies so high.</summary>
    private const float CeilingInM = 150;

    /// <summary>Thick enough for the fastest shell.</summary>
    private const float WallInM = 4;

    // Downed aircraft stop at the bed, so they never reach the floor where projectiles end.
    private const float BedDepthInM = 8;
    private const float FloorDepthInM = 16;

    private const int NumOfRippleSounds = 3;

    public static WaterSplashVolumeController AddTo(Scene scene)
    {
        SceneObject sea = scene.Create("Sea");
        AddSurface(sea);
        AddLayer(sea, "Seabed", BedDepthInM).AddComponent<SeabedImpacter>();
        AddLayer(sea, "Floor", FloorDepthInM).AddComponent<Remover>();
        AddArea(sea, "Ceiling", new Vector2(0, CeilingInM), new Vector2(2 * HalfWidthInM, WallInM)).AddComponent<Remover>();
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            AddArea(sea, "End", new Vector2(side * HalfWidthInM, 0), new Vector2(WallInM, 2 * CeilingInM)).AddComponent<Remover>();

        SoundSource swell = sea.AddChild("Swell").AddSound("Ambient/sea");
        swell.IsLooping = true;
        swell.SpatialBlend = 0;
        swell.Volume = 0;
        swell.SceneObject.AddComponent<SoundWhenShown>();

        return sea.AddComponent(new WaterSplashVolumeController
        {
            RippleSounds = [.. Enumerable.Range(0, NumOfRippleSounds).Select(_ => sea.AddChild("Ripple").AddSound("Ambient/ripple"))],
        });
    }

    private static void AddSurface(SceneObject sea) => AddLayer(sea, "Surface", 0).AddComponent(new SeaSurface
    {
        Spray = sea.AddChild("Spray").AddComponent(new ParticleSystem(EffectLooks.Find(EffectLook.Spray)) { SortingLayer = SortingLayers.EFFECTS }),
        DropsInSplash = 30,
        SplashIn = sea.AddChild("SplashIn").AddSound("Ambient/splash-in"),
        SplashOut = sea.AddChild("SplashOut").AddSound("Ambient/splash-out"),
    });

    private static SceneObject AddLayer(SceneObject sea, string name, float depthInM) =>
        AddArea(sea, name, new Vector2(0, Backdrop.SeaLevel - depthInM - WallInM / 2), new Vector2(2 * HalfWidthInM, WallInM));

    private static SceneObject AddArea(SceneObject sea, string name, Vector2 centre, Vector2 size)
    {
        SceneObject area = sea.AddChild(name, centre);
        area.Layer = PhysicsLayers.SEA;
        area.AddComponent(new BoxShape(size));
        return area;
    }
}
