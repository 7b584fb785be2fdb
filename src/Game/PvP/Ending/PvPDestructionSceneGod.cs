using Ironwake.Cruisers;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Scenes;
using Ironwake.Utils.Debugging;
using Ironwake.Utils.Fetchers;

namespace Ironwake.PvP.Ending;

/// <summary>Runs the scene between an online battle and the menus: it shows what the battle has paid.</summary>
public sealed class PvPDestructionSceneGod : ReckoningSceneGod
{
    protected override void PopulateScreen()
    {
        if (PvPDestructionRecap.HasSnapshot)
        {
            Screen.ShowOutcome(PvPDestructionRecap.Current.WasVictory);
        }
        else
        {
            Log.Warning(
                "PvPDestructionSceneGod: no recap snapshot — destruction cards will be zero. "
                + "The capture must run before the network session shuts down.");
        }

        AdminPanel.LogPvPBattleValues();
        PvPDestructionRecap recap = PvPDestructionRecap.Current;
        Log.Information($"POPULATE DESTRUCTION SCREEN hasSnapshot={PvPDestructionRecap.HasSnapshot} isDisconnected={(int)recap.IsDisconnected}");
        PvPDestructionRecap.Clear();

        ShowCruiser(recap.EnemyCruiserType);
        long lifetime = Game.LifetimeDestructionScore;
        long counted = Math.Min(lifetime, Math.Min(recap.Figures.Total, recap.DestructionScore));
        Screen.Present(recap.Figures, recap.Score, recap.CalculateRewards(), (lifetime - counted, lifetime));
    }

    protected override void Leave() => GoToMenus("PvPDestructionSceneGod.Done", stopMusic: false);

    private void ShowCruiser(HullType hull)
    {
        if (StaticPrefabKeys.Hulls.GetFirstKeyForHullType(hull) is not { } key)
        {
            Log.Warning($"PvPDestructionSceneGod: no campaign hull key for {hull}.");
            return;
        }

        Cruiser cruiser = PrefabFactory.GetCruiserPrefab(key);
        Screen.CruiserCard.Image.Sprite = cruiser.Sprite;
        Screen.CruiserCard.Description.Text = cruiser.Name;
    }
}
