using Ironwake.Cruisers;
using Ironwake.Data.Models.Gauntlet;
using Ironwake.Engine;
using Ironwake.Gauntlet;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.Cameras;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.PlatformAbstractions.Audio;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>Keeps the Gauntlet's share of the display in step with the round, and is the one who lets the round go on.</summary>
public sealed class GauntletBattleUiController : SceneComponent
{
    private GauntletBattleArgs _args = null!;

    public GauntletBattleUiController() => IsEnabled = false;

    public required GauntletBuildPanel BuildPanel { get; init; }

    public required GauntletSellHandCardButton SellButton { get; init; }

    public required GauntletUnitDropPoint UnitDropPoint { get; init; }

    /// <summary>Says where a unit card goes. It catches no pointer.</summary>
    public required SceneObject DragZone { get; init; }

    public required GauntletTimeline Timeline { get; init; }

    public required GauntletLootFlow Loot { get; init; }

    public required AudioClipWrapper BossSound { get; init; }

    public GauntletPlacementService PlacementService => _args.Placement;

    public GauntletBattleDirector BattleDirector => _args.Director;

    public void Initialise(GauntletBattleArgs args)
    {
        _args = args;
        BuildPanel.Initialise(args);
        SellButton.Initialise(args);
        UnitDropPoint.Initialise(args);
        Timeline.Initialise(args.Director);
        Loot.Initialise(args);

        args.Placement.Changed += (_, _) => RefreshAll();
        Loot.Completed += (_, _) => RefreshAll();
        args.Director.BossRevealed += (_, _) => args.SoundPlayer.PlaySound(BossSound);
        RefreshAll();
        IsEnabled = true;
    }

    /// <summary>The round is decided: nothing more comes, is played or is found.</summary>
    public void Close()
    {
        if (!IsEnabled)
            return;

        IsEnabled = false;
        PlacementService.ClearSelection();
        BuildPanel.SceneObject.IsActive = false;
        Loot.Close();
    }

    protected override void OnFrame()
    {
        PlacementService.FollowInformator();

        // A crate that came aboard in this very frame must not be overtaken by the boss's.
        if (!Loot.PickupBlocked)
            BattleDirector.Tick(TimeIW.Instance.DeltaTime);
        Timeline.Refresh();
    }

    private void RefreshAll()
    {
        BuildPanel.Refresh();
        SellButton.Refresh();
        UnitDropPoint.Refresh();
        DragZone.IsActive = PlacementService.SelectedCard is { IsBuilding: false };
    }
}

/// <summary>What the Gauntlet's display shows and steers.</summary>
public sealed record GauntletBattleArgs(
    GauntletRunModel Run,
    Cruiser PlayerCruiser,
    GauntletPlacementService Placement,
    GauntletBattleDirector Director,
    ICameraFocuser CameraFocuser,
    BattleSetting Setting,
    SingleSoundPlayer SoundPlayer);
