/*
 * Begins every turret in the scene, waits until all are complete, and then gives each a target of
 * its own to fire at. Setup starts the waiting routine, which hands the finished turrets to
 * AssignVisibleDummyTarget. FindReach is shared with the scene description, which sorts the
 * turrets by it.
 */
using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Scenes.Test.Effects.TurretBarrels;

/// <summary>Every turret of the scene turns to a red square of its own and fires, to show its recoil and its flash.</summary>
internal sealed class TurretBarrelAnimationTestGod : TestGodBase
{
    private const int DummySortingOrder = 20;
    private const float ShareOfReach = 0.8f;
    private static readonly Vector2 DummyOffset = new(20, 8);
    private static readonly Vector2 DummySize = new(2, 2);
    private static readonly Sprite DummySprite = Stage.CreateBoxSprite(new Vector2(3));

    /// <summary>
    /// Takes the shortest range, so that a target within it can be reached by each barrel. Inactive
    /// barrels count too, as the scene also asks this of prefabs. A turret without barrels makes
    /// Min throw.
    /// </summary>
    public static float FindReach(IBuilding turret) =>
        turret.StageObject.GetComponentsInChildren<BarrelController>(includeInactive: true).Min(barrel => barrel.TurretStats.RangeInM);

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
        // Looks again each frame, so no turret gets a target before the slowest is complete.
        while (turrets.Exists(turret => turret.BuildableState != BuildableState.Completed))
            yield return Wait.NextFrame;
        turrets.ForEach(AssignVisibleDummyTarget);
    }

    private static void AssignVisibleDummyTarget(TurretController turret)
    {
        SceneObject dummy = turret.SceneObject.Scene!.Create("DummyRocketTarget");
        // The offset is about 21.5 long and is shortened, never stretched, to 80% of the reach. A
        // reach of 10 gives a factor of 0.37 and an offset of about (7.4, 3); from a reach of
        // about 27 on it stays whole.
        dummy.Transform.Position2D = turret.Position + DummyOffset * MathF.Min(1, ShareOfReach * FindReach(turret) / DummyOffset.Length());
        dummy.AddComponent(new SpriteRenderer(DummySprite) { Tint = new Colour(1, 0, 0), SortingOrder = DummySortingOrder });
        // Position is computed from the dummy at each request, while the other answers are fixed
        // here.
        ITarget target = StandIn.For<ITarget>()
            .Answer(standIn => standIn.Faction, Faction.Reds)
            .Answer(standIn => standIn.TargetType, TargetType.Cruiser)
            .Answer(standIn => standIn.Size, DummySize)
            .Answer(standIn => standIn.StageObject, dummy)
            .Answer(standIn => standIn.Transform, new TransformIW(dummy.Transform))
            .Compute(standIn => standIn.Position, _ => dummy.Transform.Position2D);
        foreach (BarrelWrapper weapon in turret.SceneObject.GetComponentsInChildren<BarrelWrapper>())
            weapon.Target = target;
        Log.Information($"[TurretBarrelAnimationTestGod] Assigned dummy target at {dummy.Transform.Position} to {turret.PrefabName}");
    }
}
