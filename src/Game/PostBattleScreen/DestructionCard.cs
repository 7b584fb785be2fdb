using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;

namespace Ironwake.PostBattleScreen;

/// <summary>Shows what was destroyed of one kind. It turns up with the first clip of its animator.</summary>
public sealed class DestructionCard : SceneComponent
{
    public const string RevealState = "DestructionCard";

    public required Label NumberOfUnitsDestroyed { get; init; }

    public required Label DestructionValue { get; init; }

    public required Image Image { get; init; }

    public required Label Description { get; init; }

    public required Animator Animator { get; init; }
}
