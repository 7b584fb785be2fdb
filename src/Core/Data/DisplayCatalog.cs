using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Turrets.Stats;
using Ironwake.Buildables.Variants;
using Ironwake.Cruisers;
using Ironwake.Engine.Drawing;

namespace Ironwake.Data;

/// <summary>What menus show of everything that players can have. The content works it out from its rows.</summary>
public sealed record DisplayCatalog
{
    public IReadOnlyList<BuildableDisplayEntry> Buildings { get; init; } = [];

    public IReadOnlyList<BuildableDisplayEntry> Units { get; init; } = [];

    public IReadOnlyList<HullDisplayEntry> Hulls { get; init; } = [];

    public IReadOnlyList<BodykitDisplayEntry> Bodykits { get; init; } = [];

    public IReadOnlyList<CaptainDisplayEntry> Captains { get; init; } = [];

    public IReadOnlyList<VariantDisplayEntry> Variants { get; init; } = [];

    public IReadOnlyList<UISprite> UISprites { get; init; } = [];
}

/// <summary>A building or unit as menus show it.</summary>
/// <param name="PrefabPath">That of the template's key.</param>
public sealed record BuildableDisplayEntry(string PrefabPath, string PrefabName)
{
    public Sprite? Sprite { get; init; }

    /// <summary>The stem of the key of its name, such as "Mortar".</summary>
    public string? NameKey { get; init; }

    /// <summary>The stem of the key of its description.</summary>
    public string? DescriptionKey { get; init; }

    /// <summary>The number of a building's or of a unit's category.</summary>
    public int Category { get; init; }

    public int DronesRequired { get; init; }

    public float BuildTimeInS { get; init; }

    public float MaxHealth { get; init; }

    public IReadOnlyList<DamageDisplayEntry> DamageCapabilities { get; init; } = [];
}

/// <summary>What one weapon does to which kinds of target.</summary>
public sealed record DamageDisplayEntry(float DamagePerS, IReadOnlyList<TargetType> AttackCapabilities) : IDamageCapability;

/// <summary>A hull as menus show it.</summary>
/// <param name="PrefabPath">That of the template's key.</param>
public sealed record HullDisplayEntry(string PrefabPath)
{
    public Sprite? Sprite { get; init; }

    /// <summary>The stem of the keys of its name and description.</summary>
    public string? NameKey { get; init; }

    public float MaxHealth { get; init; }

    public int PlatformSlots { get; init; }

    public int DeckSlots { get; init; }

    public int UtilitySlots { get; init; }

    public int MastSlots { get; init; }
}

/// <summary>A body kit's outline, the paint that lies over it, and the hull that it fits.</summary>
public sealed record BodykitDisplayEntry(int Index, Sprite? Sprite, Sprite? Paintwork, HullType CruiserType);

/// <summary>A captain's portrait, and the key of the name.</summary>
public sealed record CaptainDisplayEntry(int Index, Sprite? Sprite, string NameKey);

/// <summary>A variant: what it is a variant of, its icon, and what it changes in battle.</summary>
public sealed record VariantDisplayEntry(int Index, ParentBuildable Parent)
{
    public Sprite? Sprite { get; init; }

    public string? ParentPrefabPath { get; init; }

    public StatVariant? Stats { get; init; }
}

/// <summary>A picture of the interface.</summary>
/// <param name="Key">Its path, such as "Sprites/UI/ScreensScene/DestructionScore/Rank3.png".</param>
public sealed record UISprite(string Key, Sprite Sprite);
