using System.Numerics;
using Ironwake.Content;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Projectiles;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Factories;

namespace Ironwake.Bench.Battles;

/// <summary>
/// The game's own first battle in a host without window and sound device, ready to begin. It plays the same every
/// time, and an error in the log ends the measurement.
/// </summary>
internal sealed class RunningBattle : IDisposable
{
    private const int Seed = 1;

    private readonly GameHost _host;
    private string? _error;

    public RunningBattle(bool isDrawn, bool hasOpponent)
    {
        _host = new GameHost(new HostOptions { IsDrawn = isDrawn });
        Log.Written += OnLogged;
        RandomGenerator.Seed(Seed);
        LookRandom.Seed(Seed);
        GameContent.Load(_host);
        DataProvider.Initialise();
        _host.Screen.Resize(new Vector2(1920, 1080));
        _host.TakeMainThread();

        _host.Scenes.LoadAsync(SceneNames.BATTLE_SCENE).Forget("The battle");
        while (_host.Scenes.Active.Find<BattleSceneGod>() is null)
            Advance();
        God = BattleSceneGod.Instance!;
        God.HasOpponent = hasOpponent;
        while (!God.IsReady)
            Advance();
    }

    public BattleSceneGod God { get; }

    public int ProjectilesInTheAir =>
        _host.Scenes.Active.Roots.Count(root => root.GetComponent<ProjectileControllerBase>() is { IsRunning: true });

    public void Advance()
    {
        _host.Advance();
        if (_error is not null)
            throw new InvalidOperationException(_error);
    }

    public DrawList BuildFrame() => _host.Drawing.BuildFrame();

    /// <summary>Without an opponent: makes the cruisers unsinkable and shows the whole sea.</summary>
    public Force[] TakeOverBothSides(float toughness)
    {
        God.PlayerCruiser.MakeInvincible();
        God.AICruiser.MakeInvincible();
        God.CameraComponents.CameraFocuser.FocusOnOverview();
        Force[] forces = [new(God.PlayerCruiser, God.AICruiser, toughness), new(God.AICruiser, God.PlayerCruiser, toughness)];
        if (toughness == Force.Immortal)
            Array.ForEach(forces, force => force.StopRepairs());
        return forces;
    }

    public void Dispose()
    {
        _host.Dispose();
        FactoryProvider.Clear();
        Log.Written -= OnLogged;
    }

    private void OnLogged(LogLine line)
    {
        if (line.Level == LogLevel.Error)
            _error ??= line.Text;
    }
}
