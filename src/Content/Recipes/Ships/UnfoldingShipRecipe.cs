using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Units.Ships;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Effects;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Drawing.Particles;
using Ironwake.Engine.Physics;
using Ironwake.Utils;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>Builds a ship whose parts hang on joints below its bones, and the animation that moves them.</summary>
internal static class UnfoldingShipRecipe
{
    private const string Lurking = "Lurking";
    private const string Unfolding = "Unfolding";
    private const float SwayPeriodInS = 5;

    /// <summary>Each joint swings a little after the one that carries it: a share of the period.</summary>
    private const float SwayLag = 0.08f;

    public static RowFamilies<UnitRow> AddUnfoldingShips(this RowFamilies<UnitRow> families) => families
        .Add<UnfoldingShipRow>("archon", (name, row) => Build(name, row, bones =>
            new ArchonBattleshipController(row.Settings) { Bones = bones, DroneAreaPositionAdjustment = row.PictureCentre }))
        .Add<UnfoldingShipRow>("manOfWar", (name, row) => Build(name, row, bones => new ManOfWarBossUnit(row.Settings) { Bones = bones }))
        .Add<UnfoldingShipRow>("derivoza", (name, row) => Build(name, row, bones => new DerivozaUnit(row.Settings) { Bones = bones }));

    private static SceneObject Build(string name, UnfoldingShipRow row, Func<SceneObject, UnfurlingShipController> createShip)
    {
        SceneObject bones = new("Bones");
        BuildableTree tree = ShipRecipe.Build(name, row, createShip(bones));
        tree.Base.AddChild(bones);

        Dictionary<string, Joint> joints = [];
        foreach (FoldRow fold in row.Unfolding.Folds)
            joints.Add(fold.Part, AddJoint(fold.Parent is { } parent ? joints[parent].Swaying : bones, tree, row, fold));

        Animate(bones, row, [.. joints.Values]);
        return tree.Wrapper;
    }

    private static Joint AddJoint(SceneObject carrier, BuildableTree tree, UnfoldingShipRow row, FoldRow fold)
    {
        Vector2 pivot = row.FindPlace(fold.PivotXInM, fold.PivotYInM);
        SceneObject folding = carrier.AddChild($"{fold.Part}Joint");
        folding.Transform.Position2D = pivot;
        SceneObject swaying = folding.AddChild("Swaying");

        SceneObject part = tree.Base.GetChild(fold.Part);
        foreach (SceneObject carried in fold.Weapons.Select(tree.Base.GetChild).Prepend(part))
            carried.SetParent(swaying);

        swaying.AddLights(fold.Lights, row.Foot - pivot, SortingLayers.UNITS);
        if (fold.Box is { } box)
        {
            Rect area = row.FindArea(box);
            swaying.AddComponent(new BoxShape(area.Size, area.Centre - pivot));
            swaying.AddComponent(new TargetProxy());
            swaying.AddComponent(new PreferredAimTarget());
        }

        WaterMirror.AddTo(part.GetRequiredComponent<SpriteRenderer>(), row.Silhouette.Size.Y);
        return new Joint(fold, folding.Transform, swaying, folding.Transform.LocalPosition);
    }

    private static void Animate(SceneObject bones, UnfoldingShipRow row, Joint[] joints)
    {
        UnfoldingRow unfolding = row.Unfolding;
        BroadcastingAnimationController marks = bones.AddComponent(new BroadcastingAnimationController());
        Animator animator = bones.AddComponent(new Animator());
        if (unfolding.LurkingInS > 0)
        {
            animator.AddClip(new AnimationClip(Lurking, unfolding.LurkingInS, _ => Fold(joints, 0))
            {
                Next = Unfolding,
                SpeedParameter = DerivozaUnit.SpeedParameter,
            });
        }

        float length = unfolding.Folds.Max(fold => fold.ToInS);
        AnimationClip clip = new AnimationClip(Unfolding, length, time => Fold(joints, time * length))
            .AddMark(unfolding.StrikesAtInS / length, marks.Started)
            .AddMark(1, marks.Done);
        foreach (SoundCue cue in unfolding.Sounds)
            clip.AddMark(cue.AtInS / length, bones.AddChild("AudioSource").AddSound(cue.Sound).Play);
        if (unfolding.Strike is { } strike)
            clip.AddMark(unfolding.StrikesAtInS / length, AddStrike(bones, row, strike));
        animator.AddClip(clip);

        if (joints.Any(joint => joint.Row.SwayInDegrees != 0))
            animator.AddClip(new AnimationClip("Swaying", SwayPeriodInS, time => Sway(joints, time)) { IsLooping = true }, layer: 1);
    }

    /// <returns>What sets it off.</returns>
    private static Action AddStrike(SceneObject bones, ShipRow row, EffectRow effect)
    {
        SceneObject strike = bones.AddChild("Strike", row.FindPlace(0, ShipRow.DraughtInM));
        strike.IsActive = false;
        strike.AddEffect(effect);
        ParticleSystem leader = strike.GetRequiredComponentInChildren<ParticleSystem>();
        return () =>
        {
            strike.IsActive = true;
            leader.Play();
        };
    }

    private static void Fold(Joint[] joints, float timeInS)
    {
        foreach ((FoldRow row, Transform folding, _, Vector3 place) in joints)
        {
            float folded = 1 - Easing.InOut.Apply(Math.Clamp((timeInS - row.FromInS) / (row.ToInS - row.FromInS), 0, 1));
            folding.LocalPosition = place + folded * new Vector3(row.ShiftXInM, row.ShiftYInM, 0);
            folding.LocalRotation = new Rotation(folded * row.AngleInDegrees);
            folding.LocalScale = new Vector3(new Vector2(float.Lerp(1, row.Scale, folded)), 1);
        }
    }

    private static void Sway(Joint[] joints, float time)
    {
        for (int i = 0; i < joints.Length; i++)
            joints[i].Swaying.Transform.LocalRotation = new Rotation(joints[i].Row.SwayInDegrees * MathF.Sin((time - i * SwayLag) * MathF.Tau));
    }

    /// <param name="Place">Where it is on its carrier when it is unfolded.</param>
    private sealed record Joint(FoldRow Row, Transform Folding, SceneObject Swaying, Vector3 Place);
}
