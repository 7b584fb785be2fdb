using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;

namespace Ironwake.UI.GauntletInterstitial;

/// <summary>
/// Hands over what the player has won or bought: a short flourish, then the overlay that names it. A new reward ends
/// the showing of the last, whose action then never runs.
/// </summary>
public sealed class GauntletRewardDirector : SceneComponent
{
    private const float CrateDiscardSeconds = 0.35f;
    private const float ChosenCrateSwell = 0.12f;

    private GauntletRewardReceptionView? _reception;

    /// <summary>Nothing in a scene without a vendor.</summary>
    public GauntletSneakyVendorCue? VendorCue { get; set; }

    /// <summary>True until the overlay has been dismissed.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The director on a component's object, which gets one at the first call.</summary>
    public static GauntletRewardDirector EnsureOn(SceneComponent host) =>
        host.GetComponent<GauntletRewardDirector>() ?? host.SceneObject.AddComponent<GauntletRewardDirector>();

    public void PlayVendorThenShow(GauntletReward reward, Action? onClosed) => Play(VendorCue?.PlayThenRoutine(), reward, onClosed);

    public void PlayCratePickThenShow(IReadOnlyList<SceneObject> crates, int chosenIndex, GauntletReward reward, Action? onClosed) =>
        Play(crates.Count > 0 ? DiscardUnchosenCrates(crates, chosenIndex) : null, reward, onClosed);

    public void ShowOnly(GauntletReward reward, Action? onClosed) => Play(flourish: null, reward, onClosed);

    protected override void OnGone()
    {
        if (_reception.Exists())
            _reception.SceneObject.Destroy();
    }

    private static IEnumerator<Wait> DiscardUnchosenCrates(IReadOnlyList<SceneObject> crates, int chosenIndex)
    {
        Vector3[] scales = [.. crates.Select(crate => crate.Transform.LocalScale)];
        CanvasGroup[] groups = [.. crates.Select(crate => crate.GetComponent<CanvasGroup>() ?? crate.AddComponent<CanvasGroup>())];
        foreach (CanvasGroup group in groups)
            group.IsInteractable = group.CatchesPointer = false;

        yield return Wait.For(RealTimeRoutine.Over(CrateDiscardSeconds, Pose));
        foreach ((int i, SceneObject crate) in crates.Index())
        {
            crate.Transform.LocalScale = scales[i];
            crate.IsActive = i == chosenIndex;
        }

        void Pose(float share)
        {
            for (int i = 0; i < crates.Count; i++)
            {
                bool isChosen = i == chosenIndex;
                crates[i].Transform.LocalScale = scales[i] * (isChosen ? 1 + ChosenCrateSwell * MathF.Sin(share * MathF.PI) : 1 - share);
                groups[i].Opacity = isChosen ? 1 : 1 - share;
            }
        }
    }

    private void Play(IEnumerator<Wait>? flourish, GauntletReward reward, Action? onClosed)
    {
        StopRoutines();
        _reception?.HideImmediate();
        IsPlaying = true;
        StartRoutine(Sequence());

        IEnumerator<Wait> Sequence()
        {
            if (flourish is not null)
                yield return Wait.For(flourish);

            _reception ??= GauntletRewardReceptionView.CreateRuntime(SceneObject.Scene);
            _reception.Show(reward, () =>
            {
                IsPlaying = false;
                onClosed?.Invoke();
            });
        }
    }
}
