using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.Utils;

namespace Ironwake.UI.ScreensScene.BattleHubScreen;

/// <summary>Shows who the player is and what they own. Whoever changes that calls <see cref="UpdateInfo"/>. Each part may be left out.</summary>
public sealed class PlayerInfoPanelController : SceneComponent
{
    /// <summary>Up to here amounts fit as they are, so that they can be held against prices.</summary>
    private const long FirstBriefAmount = 1_000_000;

    private (long Coins, long Credits)? _walletOverride;

    /// <summary>The panel that was shown last.</summary>
    public static PlayerInfoPanelController? Instance { get => field.Exists() ? field : null; private set; }

    public Image? RankImage { get; init; }

    public Image? CaptainImage { get; init; }

    /// <summary>A second place for the portrait.</summary>
    public Image? SelectedCaptainImage { get; init; }

    public Label? Coins { get; init; }

    public Label? Credits { get; init; }

    public Label? PlayerName { get; init; }

    private static GameModel Game => DataProvider.GameModel;

    public void UpdateInfo()
    {
        ApplyWalletTexts();
        PlayerName?.Text = Game.PlayerName;
        CaptainImage?.Sprite = CaptainPortraits.Of(Game.PlayerLoadout.CurrentCaptain);
        SelectedCaptainImage?.Sprite = CaptainPortraits.Of(Game.PlayerLoadout.CurrentCaptain);
        RankImage?.Sprite = GameHost.Current.Assets.Load<Sprite>(
            DestructionRanker.GetBadgeAddress(DestructionRanker.CalculateRank(Game.LifetimeDestructionScore)));
    }

    /// <summary>Shows these numbers in place of the saved ones from now on.</summary>
    public void SetWallet(int coins, int credits)
    {
        _walletOverride = (coins, credits);
        ApplyWalletTexts();
    }

    public void ClearWalletOverride()
    {
        _walletOverride = null;
        ApplyWalletTexts();
    }

    protected override void OnEnabled()
    {
        Instance = this;
        UpdateInfo();
    }

    private void ApplyWalletTexts()
    {
        (long coins, long credits) = _walletOverride ?? (Game.Coins, Game.Credits);
        Coins?.Text = coins < FirstBriefAmount ? $"{coins}" : CompactDollarFormat.FormatNumber(coins);
        Credits?.Text = credits < FirstBriefAmount ? $"${credits}" : CompactDollarFormat.Format(credits);
    }
}
