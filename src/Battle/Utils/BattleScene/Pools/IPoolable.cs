using Ironwake.Buildables;

namespace Ironwake.Utils.BattleScene.Pools;

/// <summary>Something that is put aside and used again instead of being destroyed and made anew.</summary>
public interface IPoolable<in TArgs>
{
    /// <summary>Raised by the item, with itself as the sender, once each time that it leaves play.</summary>
    event EventHandler? Deactivated;

    void Activate(TArgs activationArgs);

    /// <summary>The same for an item that fights for a side of its own.</summary>
    void Activate(TArgs activationArgs, Faction faction);
}
