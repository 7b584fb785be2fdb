using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Effects;
using Ironwake.Utils.BattleScene;

namespace Ironwake.Cruisers;

/// <summary>Keeps the end of each cruiser ready from the beginning, and shows it where the cruiser is lost.</summary>
public sealed class CruiserDeathManager
{
    private readonly Dictionary<Cruiser, EventHandler<DestroyedEventArgs>> _deathHandlers = [];

    public CruiserDeathManager(params ReadOnlySpan<Cruiser> cruisers)
    {
        foreach (Cruiser cruiser in cruisers)
            SetUpDeath(cruiser);
    }

    public void Cleanup()
    {
        foreach ((Cruiser cruiser, EventHandler<DestroyedEventArgs> handler) in _deathHandlers)
            cruiser.Destroyed -= handler;
        _deathHandlers.Clear();
    }

    private void SetUpDeath(Cruiser cruiser)
    {
        CruiserDeathExplosion template = cruiser.DeathPrefab
            ?? throw new InvalidOperationException($"The hull {cruiser.SceneObject.Name} has no death explosion.");
        CruiserDeathExplosion explosion = template.SceneObject.Template!.Instantiate().GetRequiredComponent<CruiserDeathExplosion>();
        explosion.Transform.Rotation = cruiser.Rotation;
        IPoolable<Vector3> death = explosion.Initialise();

        // The skin may still be loading now; by then it is known.
        void OnDestroyed(object? sender, DestroyedEventArgs e)
        {
            explosion.ApplyBodykitWreck(cruiser.BodykitId);
            death.Activate(new Vector3(e.DestroyedTarget.Position, 0));
        }

        cruiser.Destroyed += OnDestroyed;
        _deathHandlers.Add(cruiser, OnDestroyed);
    }
}
