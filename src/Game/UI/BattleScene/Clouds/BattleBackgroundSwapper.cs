using Ironwake.Engine;

namespace Ironwake.UI.BattleScene.Clouds;

/// <summary>Puts the backdrop of a sky behind the battle. There is one at a time.</summary>
public sealed class BattleBackgroundSwapper : SceneComponent
{
    private CloudInitialiser? _activeInstance;
    private string _activeSkyMaterialName = "";

    /// <summary>A backdrop for each sky, known by the sky's name.</summary>
    public required IReadOnlyList<Template> Variants { get; init; }

    /// <summary>For skies that have none.</summary>
    public Template? FallbackPrefab { get; init; }

    /// <summary>The backdrop of a sky, in place of the one before. Without any that fits, the old one stays.</summary>
    public CloudInitialiser? GetOrCreate(string skyMaterialName)
    {
        if (_activeInstance.Exists() && _activeSkyMaterialName == skyMaterialName)
            return _activeInstance;

        if ((FindVariant(skyMaterialName) ?? FallbackPrefab) is not { } template)
        {
            Log.Error(
                $"[BattleBackgroundSwapper] No variant found for skyMaterialName='{skyMaterialName}' and no fallbackPrefab assigned.");
            return null;
        }

        if (_activeInstance.Exists())
            _activeInstance.SceneObject.Destroy();
        _activeInstance = template.Instantiate(SceneObject).GetRequiredComponent<CloudInitialiser>();
        _activeSkyMaterialName = skyMaterialName;
        return _activeInstance;
    }

    /// <summary>The mood without what stands before it: "Cold" for "Skybox4-Cold".</summary>
    public static string NormaliseSkyMaterialName(string? name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return "";
        int dash = name.IndexOf('-');
        return dash >= 0 && dash < name.Length - 1 ? name[(dash + 1)..] : name;
    }

    private Template? FindVariant(string skyMaterialName)
    {
        string mood = NormaliseSkyMaterialName(skyMaterialName);
        return Variants.FirstOrDefault(
            variant => variant.Address == skyMaterialName || NormaliseSkyMaterialName(variant.Address) == mood);
    }
}
