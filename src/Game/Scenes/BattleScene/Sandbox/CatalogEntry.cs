using Ironwake.Data.Models.PrefabKeys;

namespace Ironwake.Scenes.BattleScene.Sandbox;

/// <summary>A building or unit that the designer can choose.</summary>
public sealed record CatalogEntry(string Label, IPrefabKey Key);
