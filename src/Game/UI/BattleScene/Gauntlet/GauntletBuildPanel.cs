using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>The hand, in the place of the build menu.</summary>
public sealed class GauntletBuildPanel : SceneComponent
{
    private GauntletBattleArgs _args = null!;

    /// <summary>One for each place in the hand.</summary>
    public required IReadOnlyList<GauntletDeckCardView> Cards { get; init; }

    /// <summary>Shown while cards wait behind the hand.</summary>
    public required SceneObject Overflow { get; init; }

    public required Label OverflowLabel { get; init; }

    public void Initialise(GauntletBattleArgs args)
    {
        _args = args;
        for (int i = 0; i < Cards.Count; i++)
            Cards[i].Initialise(args, i);
    }

    public void Refresh()
    {
        for (int i = 0; i < Cards.Count; i++)
            Cards[i].Bind(_args.Run.Deck.ElementAtOrDefault(i));

        int overflow = GauntletDeckManager.GetOverflowCount(_args.Run);
        Overflow.IsActive = overflow > 0;
        OverflowLabel.Text = string.Format(LocTableCache.BattleSceneTable.GetString("Gauntlet/Overflow"), overflow);
    }
}
