using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Gauntlet;
using Ironwake.UI.GauntletInterstitial;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>
/// Stops the battle for a choice of crates, whether they drifted aboard or come before the boss, shows what the chosen
/// one held, and hands it over. The pause is its own, so neither the menu nor a speed button can end it.
/// </summary>
public sealed class GauntletLootFlow : SceneComponent
{
    public const string PickupTrigger = "Pickup";

    private static readonly TimeScaleReason Choosing = new("loot", Strength: 0);

    private GauntletBattleArgs _args = null!;
    private int _treasureLootCount;

    public event EventHandler? Completed;

    public required GauntletLootDropView DropView { get; init; }

    public required Animator PickupCue { get; init; }

    /// <summary>Puts so many crates into the battle, as one bundle.</summary>
    public required Action<Vector2, int, Cruiser, Predicate<int>> SpawnCrate { get; init; }

    public bool PickupBlocked { get; private set; }

    private static TimeScale TimeScale => GameHost.Current.Clock.TimeScale;

    public void Initialise(GauntletBattleArgs args)
    {
        _args = args;
        DropView.Initialise(args.SoundPlayer, args.Setting.SkyMaterialName, args.Setting.Background.SpriteName);
        args.Director.LootBoxOffered += (_, offers) => Offer(offers, args.Director.ResolveLootBox);
        GauntletTreasureDrop.Dropped += OnDropped;
    }

    public bool TryCollect(int crateCount)
    {
        if (PickupBlocked)
            return false;

        IReadOnlyList<GauntletLootBoxOffer> offers =
            GauntletLootBoxSystem.RollPreBossOffers(_args.Run, GauntletSeeds.TreasureLoot(_args.Run, _treasureLootCount++), crateCount);
        PickupCue.SetTrigger(PickupTrigger);
        Offer(offers, index => GauntletLootBoxSystem.ApplyChoice(_args.Run, offers[index], _args.PlayerCruiser));
        return true;
    }

    /// <summary>Gives up an open choice, and takes no more crates.</summary>
    public void Close()
    {
        PickupBlocked = true;
        IsEnabled = false;
        DropView.Hide();
        TimeScale.Release(Choosing);
    }

    protected override void OnGone()
    {
        GauntletTreasureDrop.Dropped -= OnDropped;
        TimeScale.Release(Choosing);
    }

    private void OnDropped(Vector2 place, int crateCount) =>
        SpawnCrate(place, Math.Clamp(crateCount, 1, GauntletLootBoxSystem.CrateCount), _args.PlayerCruiser, TryCollect);

    private void Offer(IReadOnlyList<GauntletLootBoxOffer> offers, Action<int> apply)
    {
        PickupBlocked = true;
        TimeScale.Set(Choosing, 0);
        DropView.PlayOffer(offers, index => GauntletRewardDirector.EnsureOn(this).ShowOnly(GauntletReward.FromLootOffer(offers[index]), () => Complete(apply, index)));
    }

    private void Complete(Action<int> apply, int index)
    {
        if (!IsEnabled)
            return;

        DropView.Hide();
        PickupBlocked = false;
        TimeScale.Release(Choosing);
        apply(index);
        Completed?.Invoke(this, EventArgs.Empty);
    }
}
