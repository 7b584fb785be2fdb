using Ironwake.Engine;
using Ironwake.UI;
using Ironwake.Utils.PlatformAbstractions.Time;

namespace Ironwake.Utils.BattleScene;

/// <summary>The ticks of a battle.</summary>
public interface IUpdaterProvider
{
    /// <summary>Each frame, also while the game is paused.</summary>
    IUpdater PerFrameUpdater { get; }

    /// <summary>Each physics step.</summary>
    IUpdater PhysicsUpdater { get; }

    /// <summary>Each frame once the battle is fully set up.</summary>
    SwitchableUpdater SwitchableUpdater { get; }

    /// <summary>About ten times a second of game time.</summary>
    IUpdater SlowUpdater { get; }

    /// <summary>About five times a second of game time.</summary>
    IUpdater VerySlowUpdater { get; }

    /// <summary>The tick on which turret barrels aim and fire.</summary>
    IUpdater BarrelControllerUpdater { get; }
}

/// <summary>
/// Owns the ticks of a battle. The engine-driven ones are components of the same object: a <see cref="BattleScene.PerFrameUpdater"/>,
/// a <see cref="BattleScene.PhysicsUpdater"/> and a <see cref="BattleScene.SwitchableUpdater"/>.
/// </summary>
public sealed class UpdaterProvider : SceneComponent, IUpdaterProvider
{
    private const float SLOW_UPDATER_INTERVAL_IN_S = 0.1f;
    private const float VERY_SLOW_UPDATER_INTERVAL_IN_S = 0.2f;

    public IUpdater PerFrameUpdater { get; private set; } = null!;

    public IUpdater PhysicsUpdater { get; private set; } = null!;

    public SwitchableUpdater SwitchableUpdater { get; private set; } = null!;

    public IUpdater SlowUpdater { get; private set; } = null!;

    public IUpdater VerySlowUpdater { get; private set; } = null!;

    public IUpdater BarrelControllerUpdater { get; private set; } = null!;

    /// <summary>Adds a provider with the components that it needs. It is still to be initialised.</summary>
    public static UpdaterProvider AddTo(SceneObject carrier)
    {
        carrier.AddComponent<PerFrameUpdater>();
        carrier.AddComponent<PhysicsUpdater>();
        carrier.AddComponent<SwitchableUpdater>();
        return carrier.AddComponent<UpdaterProvider>();
    }

    public void Initialise()
    {
        PerFrameUpdater = SceneObject.GetRequiredComponent<PerFrameUpdater>();
        PhysicsUpdater = SceneObject.GetRequiredComponent<PhysicsUpdater>();
        SwitchableUpdater = SceneObject.GetRequiredComponent<SwitchableUpdater>();
        SlowUpdater = new MultiFrameUpdater(PhysicsUpdater, TimeIW.Instance, SLOW_UPDATER_INTERVAL_IN_S);
        VerySlowUpdater = new MultiFrameUpdater(PhysicsUpdater, TimeIW.Instance, VERY_SLOW_UPDATER_INTERVAL_IN_S);
        BarrelControllerUpdater = PhysicsUpdater;
    }
}

/// <summary>A tick that battle objects subscribe to instead of running code of their own each frame.</summary>
public interface IUpdater : IDeltaTimeProvider
{
    event EventHandler? Updated;
}

/// <summary>The base of the ticks that the engine drives.</summary>
public abstract class SceneUpdater : SceneComponent, IUpdater
{
    private readonly Subscribers<EventHandler> _subscribers = new();

    public event EventHandler? Updated
    {
        add => _subscribers.Add(value);
        remove => _subscribers.Remove(value);
    }

    public float DeltaTime => TimeIW.Instance.DeltaTime;

    protected void EmitUpdated() => _subscribers.Raise(this);
}

/// <summary>Ticks each frame.</summary>
public sealed class PerFrameUpdater : SceneUpdater
{
    protected override void OnFrame() => EmitUpdated();
}

/// <summary>Ticks each physics step.</summary>
public sealed class PhysicsUpdater : SceneUpdater
{
    protected override void OnStep() => EmitUpdated();
}

/// <summary>Ticks once the ticks of another updater add up to an interval. What goes beyond it is dropped.</summary>
public sealed class MultiFrameUpdater : IUpdater
{
    private readonly Subscribers<EventHandler> _subscribers = new();
    private readonly IDeltaTimeProvider _timeProvider;
    private readonly float _intervalInS;

    public MultiFrameUpdater(IUpdater perFrameUpdater, IDeltaTimeProvider timeProvider, float intervalInS)
    {
        _timeProvider = timeProvider;
        _intervalInS = intervalInS;
        perFrameUpdater.Updated += OnSourceUpdated;
    }

    public event EventHandler? Updated
    {
        add => _subscribers.Add(value);
        remove => _subscribers.Remove(value);
    }

    /// <summary>The time since the last tick; inside a tick, all that it stands for.</summary>
    public float DeltaTime { get; private set; }

    private void OnSourceUpdated(object? sender, EventArgs e)
    {
        DeltaTime += _timeProvider.DeltaTime;
        if (DeltaTime < _intervalInS)
            return;

        _subscribers.Raise(this);
        DeltaTime = 0;
    }
}

/// <summary>Ticks each frame while it is switched on. Switched off, it keeps its subscribers.</summary>
public sealed class SwitchableUpdater : SceneUpdater
{
    public bool Enabled { get; set; } = true;

    protected override void OnFrame()
    {
        if (Enabled)
            EmitUpdated();
    }
}

/// <summary>Ticks each frame while a permission holds. Without one it is silent.</summary>
public sealed class TogglableUpdater : SceneUpdater
{
    private IBroadcastingFilter? _enabledFilter;
    private SwitchableUpdater? _master;

    /// <summary>Sets the permission, in place of an earlier one.</summary>
    /// <param name="master">Keeps this one silent while it is switched off itself.</param>
    public void Initialise(IBroadcastingFilter? enabledFilter, SwitchableUpdater? master = null) =>
        (_enabledFilter, _master) = (enabledFilter, master);

    protected override void OnFrame()
    {
        if (_enabledFilter is { IsMatch: true } && _master is not { Enabled: false })
            EmitUpdated();
    }
}
