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
