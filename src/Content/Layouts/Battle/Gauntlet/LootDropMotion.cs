using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;

namespace Ironwake.Content.Layouts.Battle.Gauntlet;

/// <summary>The clips of the loot drop. Heights are units of the design above the water; times are seconds into a clip.</summary>
internal sealed class LootDropMotion
{
    public const float CableLength = 120;

    private const float CollectionTimeInS = 2;
    private const float WaitingTimeInS = 4;
    private const float SelectionTimeInS = 0.54f;
    private const float UnboxingTimeInS = 2.4f;
    private const float LandsAtInS = 0.35f;
    private const float OpensAtInS = 1.05f;
    private const float UnboxedAtInS = 1.6f;
    private const float SplashTimeInS = 0.9f;

    /// <summary>The drone's middle breaks the surface about then.</summary>
    private const float SurfacesAtInS = 0.25f;

    private const float HoverHeight = 640;
    private const float SunkenHeight = -160;
    private const float GoneHeight = 1900;
    private const float HookDepth = 105;
    private const float CrateSpacing = 400;
    private const float BobHeight = 12;
    private const float SwingInDegrees = 2.5f;
    private const float Gravity = 4400;
    private const float PropScale = 1.5f;
    private const float PropAfloatHeight = 320;
    private const float RattleInDegrees = 5;
    private const float RattlesPerS = 9;
    private const float LidSpinInDegreesPerS = -420;
    private const float RaysSpinInDegreesPerS = 14;
    private const float RaysGrowTimeInS = 0.35f;

    /// <summary>Painted for any smaller size, they would begin as a square blot.</summary>
    private const float RaysLeastScale = 0.3f;

    private static readonly Vector2 LidVelocity = new(420, 1300);

    public required RectTransform Drone { get; init; }

    public required IReadOnlyList<Load> Loads { get; init; }

    public required RectTransform Prop { get; init; }

    public required RectTransform PropLid { get; init; }

    public required Image Rays { get; init; }

    /// <summary>One for each load.</summary>
    public required IReadOnlyList<Splash> Splashes { get; init; }

    public void AddClipsTo(GauntletLootDropView view)
    {
        for (int crates = 2; crates <= GauntletLootBoxSystem.CrateCount; crates++)
            AddChoiceClips(view, crates);

        view.Animator.AddClip(new AnimationClip(GauntletLootDropStates.Unboxing, UnboxingTimeInS, time => PoseUnboxing(time * UnboxingTimeInS))
            .AddMark(0, view.OnUnboxingBegun)
            .AddMark(UnboxedAtInS / UnboxingTimeInS, view.OnLootUnboxed));
    }

    private static float Share(float time, float from, float length) => Math.Clamp((time - from) / length, 0, 1);

    private static float XOf(int index, int count) => (index - (count - 1) / 2f) * CrateSpacing;

    private static void Put(SceneComponent thing, Vector2 place, float angle = 0, float scale = 1)
    {
        thing.Transform.LocalPosition = new Vector3(place, 0);
        thing.Transform.LocalRotation = new Rotation(angle);
        thing.Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    private void AddChoiceClips(GauntletLootDropView view, int count)
    {
        string waiting = GauntletLootDropStates.WaitingForSelection(count);
        view.Animator.AddClip(
            new AnimationClip(GauntletLootDropStates.Collection(count), CollectionTimeInS, time => PoseCollection(time * CollectionTimeInS, count))
            {
                Next = waiting,
            }
            .AddMark(GauntletLootDropStates.DroneClearsWaterSeconds / CollectionTimeInS, view.OnDroneClearsWater)
            .AddMark(GauntletLootDropStates.CollectionSelectableSeconds / CollectionTimeInS, view.OnLootBoxesSelectable));
        view.Animator.AddClip(new AnimationClip(waiting, WaitingTimeInS, time => PoseHover(HoverHeight, time * MathF.Tau, count)) { IsLooping = true });
        foreach (int chosen in Enumerable.Range(0, count))
        {
            view.Animator.AddClip(
                new AnimationClip(GauntletLootDropStates.SelectedState(chosen, count), SelectionTimeInS, time => PoseSelection(time, chosen, count))
                {
                    Next = GauntletLootDropStates.Unboxing,
                });
        }
    }

    private void PoseCollection(float time, int count)
    {
        float risen = Easing.InOut.Apply(Share(time, 0, GauntletLootDropStates.CollectionSelectableSeconds));
        PoseHover(float.Lerp(SunkenHeight, HoverHeight, risen), MathF.Tau * (time - CollectionTimeInS) / WaitingTimeInS, count);

        // First the drone throws up water, and then its crates do.
        float since = time - SurfacesAtInS;
        float again = since - SplashTimeInS / 2;
        for (int i = 0; i < count; i++)
            Splashes[i].Pose(XOf(i, count), again < 0 ? 2 * since / SplashTimeInS : again / SplashTimeInS);
    }

    /// <param name="wave">Goes once round while the drone bobs twice and the crates swing once.</param>
    private void PoseHover(float height, float wave, int count)
    {
        Prop.SceneObject.IsActive = Rays.IsEnabled = false;
        Drone.SceneObject.IsActive = true;
        height += BobHeight * MathF.Sin(2 * wave);
        Put(Drone, new Vector2(0, height));
        for (int i = 0; i < Loads.Count; i++)
        {
            float swing = SwingInDegrees * MathF.Sin(wave + 2 * i);
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(swing));
            Vector2 hook = new(XOf(i, count), height - HookDepth);
            Loads[i].Cable.SceneObject.IsActive = i < count;
            Put(Loads[i].Cable, hook, swing);
            Put(Loads[i].Crate, hook + (CableLength + PropLid.Height) * new Vector2(sin, -cos), swing);
            Splashes[i].Pose(0, 0);
        }
    }

    /// <summary>The drone lets go of the others, and makes off with the chosen one.</summary>
    private void PoseSelection(float share, int chosen, int count)
    {
        float climb = (GoneHeight - HoverHeight) * share * share * share;
        PoseHover(HoverHeight + climb, 0, count);
        float fall = Gravity / 2 * MathF.Pow(share * SelectionTimeInS, 2);
        for (int i = 0; i < count; i++)
        {
            if (i == chosen)
                continue;

            Loads[i].Crate.Transform.LocalPosition -= new Vector3(0, climb + fall, 0);
            Splashes[i].Pose(XOf(i, count), Share(share, 0.4f, 0.6f));
        }
    }

    /// <summary>The crate comes down on the water, rattles, blows its lid, and sinks behind what it held.</summary>
    private void PoseUnboxing(float time)
    {
        PoseHover(2 * GoneHeight, 0, count: 0);
        Drone.SceneObject.IsActive = false;
        Prop.SceneObject.IsActive = true;

        float afloat = Math.Max(0, time - LandsAtInS);
        float dip = 6 * BobHeight * MathF.Exp(-4 * afloat) * MathF.Sin(2 * MathF.Tau * afloat);
        float height = float.Lerp(GoneHeight, PropAfloatHeight, Easing.In.Apply(Share(time, 0, LandsAtInS))) - dip;
        float unrest = time < OpensAtInS ? Easing.In.Apply(Share(time, LandsAtInS, OpensAtInS - LandsAtInS)) : 0;
        float sunk = Easing.In.Apply(Share(time, UnboxedAtInS, UnboxingTimeInS - UnboxedAtInS));
        Put(Prop, new Vector2(0, height * (1 - sunk)), RattleInDegrees * unrest * MathF.Sin(MathF.Tau * RattlesPerS * time), PropScale);
        Splashes[0].Pose(0, afloat / SplashTimeInS, scale: 2 * PropScale - 1);

        float open = Math.Max(0, time - OpensAtInS);
        Put(PropLid, LidVelocity * open, LidSpinInDegreesPerS * open);
        float grown = Easing.Out.Apply(Share(open, 0, RaysGrowTimeInS));
        Rays.IsEnabled = grown > 0;
        Rays.Colour = Theme.Window.WithAlpha(grown * (1 - sunk));
        Put(Rays, new Vector2(0, height), RaysSpinInDegreesPerS * open, float.Lerp(RaysLeastScale, 1, grown));
    }

    /// <summary>A crate, by the middle of its upper edge, and the cable that it hangs from.</summary>
    public sealed record Load(RectTransform Cable, RectTransform Crate);

    /// <summary>Water that leaps up and falls back, and the ring that runs out around it.</summary>
    public sealed record Splash(Image Spray, Image Wake)
    {
        /// <param name="share">It is seen between 0 and 1.</param>
        public void Pose(float x, float share, float scale = 1)
        {
            Spray.IsEnabled = Wake.IsEnabled = share is > 0 and < 1;
            if (!Spray.IsEnabled)
                return;

            float spread = scale * float.Lerp(0.6f, 1.3f, Easing.Out.Apply(share));
            Put(Wake, new Vector2(x, 0), scale: spread);
            Put(Spray, new Vector2(x, 0));
            Spray.Transform.LocalScale = new Vector3(spread, scale * MathF.Sin(MathF.PI * Easing.Out.Apply(share)), 1);
            Spray.Colour = Wake.Colour = Theme.White.WithAlpha(1 - share * share);
        }
    }
}
