using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils;
using Ironwake.Utils.BattleScene;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Effects;

/// <summary>A ship that goes down with its effects. It is over when the sinking animation is.</summary>
public sealed class ShipDeath : IPoolable<Vector3>
{
    private readonly IStageObject _shipDeathController;
    private readonly IReadOnlyList<IParticleSystemGroup> _effects;
    private readonly Vector3 _baseLocalScale;

    public ShipDeath(
        IStageObject shipDeathController, BroadcastingAnimationController sinkingAnimation, IReadOnlyList<IParticleSystemGroup> effects)
    {
        _shipDeathController = shipDeathController;
        _effects = effects;
        _baseLocalScale = shipDeathController.LocalScale;
        sinkingAnimation.AnimationDone += OnSinkingDone;
        shipDeathController.IsVisible = false;
    }

    public event EventHandler? Deactivated;

    /// <summary>What sinks. Several kinds of ship go down alike, each with its own silhouette.</summary>
    public SpriteRenderer? Wreck { get; init; }

    public void Activate(Vector3 position) => Activate(position, Faction.Blues);

    /// <param name="faction">Whose ship it was; those of the two sides face each other.</param>
    public void Activate(Vector3 position, Faction faction)
    {
        Vector3 mirror = faction == Faction.Reds ? new Vector3(-1, 1, 1) : Vector3.One;
        _shipDeathController.LocalScale = _baseLocalScale * mirror;
        _shipDeathController.Position = position;
        _shipDeathController.IsVisible = true;
        for (int i = 0; i < _effects.Count; i++)
            _effects[i].Play();
    }

    private void OnSinkingDone(object? sender, EventArgs e)
    {
        Logging.Log(Tags.DEATHS, "DEACTIVATE");
        _shipDeathController.IsVisible = false;
        Deactivated?.Invoke(this, EventArgs.Empty);
    }
}

/// <summary>The root of a ship death's template.</summary>
public sealed class ShipDeathInitialiser : SceneBehaviourWrapper
{
    /// <summary>What sinks. Its origin is that of the ship.</summary>
    public SpriteRenderer? Wreck { get; init; }

    /// <summary>Makes the ship death, hidden until it is activated.</summary>
    public ShipDeath CreateShipDeath()
    {
        List<IParticleSystemGroup> effects = [];
        foreach (ParticleSystemGroupInitialiser initialiser in SceneObject.GetComponentsInChildren<ParticleSystemGroupInitialiser>())
            effects.Add(initialiser.CreateParticleSystemGroup());

        return new ShipDeath(
            new StageObjectIW(SceneObject), SceneObject.GetRequiredComponent<BroadcastingAnimationController>(), effects)
        {
            Wreck = Wreck,
        };
    }
}
