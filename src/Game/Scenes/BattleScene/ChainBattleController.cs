using Ironwake.Engine;

namespace Ironwake.Scenes.BattleScene;

/// <summary>The hooks by which a script acts on the enemy's cruiser. It lies below the battle's god.</summary>
public class ChainBattleController : SceneComponent
{
    private static BattleSceneGod? _god;

    public static bool ChaseModeEnabled { get; set; }

    public static void Init(BattleSceneGod? god) => _god = god;

    /// <summary>As if the player's cruiser had dealt it.</summary>
    public static void ApplyDamageToEnemy(float amount)
    {
        if (FindGod() is { } god)
            god.AICruiser.TakeDamage(amount, god.PlayerCruiser);
    }

    public static void MakeAICruiserInvincible()
    {
        if (FindGod() is not { } god)
            return;

        god.AICruiser.MakeInvincible();
        Log.Information("Set enemy cruiser invincible");
    }

    public static void MakeAICruiserDamagable()
    {
        if (FindGod() is not { } god)
            return;

        god.AICruiser.MakeDamagable();
        Log.Information("Set enemy cruiser damagable");
    }

    public static void SetChaseMode(bool isEnabled)
    {
        ChaseModeEnabled = isEnabled;
        Log.Information($"Set ChainBattle chase mode = {isEnabled}");
    }

    protected override void OnCreated() => Init(SceneObject.GetComponentInParents<BattleSceneGod>());

    protected override void OnGone() => Init(null);

    private static BattleSceneGod? FindGod()
    {
        if (_god.Exists() && _god.AICruiser.Exists())
            return _god;

        Log.Error("[ChainBattleController] BattleSceneGod not initialized");
        return null;
    }
}

/// <summary>The same hooks, for a scene that only shows them.</summary>
public sealed class DemoScript : ChainBattleController;
