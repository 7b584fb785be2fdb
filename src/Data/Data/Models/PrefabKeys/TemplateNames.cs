namespace Ironwake.Data.Models.PrefabKeys;

/// <summary>The names that a loaded template goes by: that of its object, and the one that the player reads.</summary>
public readonly record struct TemplateNames(string ObjectName, string DisplayName);
