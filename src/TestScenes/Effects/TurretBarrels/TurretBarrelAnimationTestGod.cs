using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelWrappers;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Effects.TurretBarrels;

/// <summary>Every turret of the scene turns to a red square of its own and fires, to show its recoil and its flash.</summary>
internal sealed class TurretBarrelAnimationTestGod : TestGodBase
{
    private const int DummySortingOrder = 20;
    private static readonly Vector2 DummyOffset = new(20, 8);
    private static readonly Vector2 DummySize = new(2, 2);
    private static readonly Sprite DummySprite = Stage.CreateBoxSprite(new Vector2(3));

    protected override void Setup(Helper helper)
    {
        Log.Information("Setup()");
        List<TurretController> turrets = All<TurretController>();
        foreach (TurretController turret in turrets)
            Begin(turret);
        StartRoutine(AssignTargetsAfterConstruction(turrets));
    }

    private static IEnumerator<Wait> AssignTargetsAfterConstruction(List<TurretController> turrets)
    {
        while (turrets.Exists(turret => turret.BuildableState != BuildableState.Completed))
            yield return Wait.NextFrame;
        turrets.ForEach(AssignVisibleDummyTarget);
    }

    private static void AssignVisibleDummyTarget(TurretController turret)
    {
        if (turret.SceneObject.GetComponentInChildren<BarrelWrapper>() is not { } weapon)
            return;

        SceneObject dummy = turret.SceneObject.Scene!.Create("DummyRocketTarget");
        dummy.Transform.Position2D = turret.Position + DummyOffset;
        dummy.AddComponent(new SpriteRenderer(DummySprite) { Tint = new Colour(1, 0, 0), SortingOrder = DummySortingOrder });
        weapon.Target = StandIn.For<ITarget>()
            .Answer(target => target.Faction, Faction.Reds)
            .Answer(target => target.TargetType, TargetType.Cruiser)
            .Answer(target => target.Size, DummySize)
            .Answer(target => target.StageObject, dummy)
            .Answer(target => target.Transform, new TransformIW(dummy.Transform))
            .Compute(target => target.Position, _ => dummy.Transform.Position2D);
        Log.Information($"[TurretBarrelAnimationTestGod] Assigned dummy target at {dummy.Transform.Position} to {turret.PrefabName}");
    }
}
