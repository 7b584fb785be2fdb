using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.Common.BuildableDetails.Stats;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.Common.BuildableDetails;

/// <summary>Describes a hull, alone or beside another.</summary>
public sealed class ComparableCruiserDetailsController : ComparableItemDetails<ICruiser>
{
    /// <summary>Describes a hull whose template isn't loaded.</summary>
    public void PresentCatalogEntry(HullDisplayEntry? entry)
    {
        if (entry is null)
            return;

        Item = null;
        LocTable texts = LocTableCache.CommonTable;
        ShowChrome(texts.GetString($"Cruisers/{entry.NameKey}Name"), texts.GetString($"Cruisers/{entry.NameKey}Description"), entry.Sprite);
        (Stats as CruiserStatsController)?.ShowStatsFromCatalog(entry);

        RightSide?.IsActive = true;
        SceneObject.IsActive = true;
        LayoutGroup.RefreshNow(SceneObject);
    }

    /// <summary>Puts a body kit's name, description and picture in the place of the hull's. The figures stay.</summary>
    public void PresentBodykit(BodykitData bodykit, Bodykit look)
    {
        LocTable texts = LocTableCache.CommonTable;
        ShowChrome(texts.GetString(bodykit.NameStringKeyBase), texts.GetString(bodykit.DescriptionKeyBase), look.BodykitImage, look.Paintwork);
    }
}
