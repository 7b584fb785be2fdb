using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Assets;
using Ironwake.Engine.Drawing;
using Ironwake.UI.ScreensScene.ProfileScreen;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Recipes.Captains;

/// <summary>Builds the captains: jointed figures, about two metres tall, that stand on their object's place.</summary>
public static class CaptainRecipe
{
    private const string PortraitFolder = "UI/ScreensScene/LevelsScreen/NPCs/";

    /// <summary>Makes the figure and the portrait of every captain known.</summary>
    public static void Register(AssetCatalogue assets)
    {
        foreach (CaptainData captain in StaticData.Captains)
        {
            CaptainExoKey key = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(captain.Index);
            Lazy<CaptainDrawing> drawing = new(() => new CaptainDrawing(PictureOf(captain)));
            assets.Register(SpriteContent.AddressOf(PortraitOf(captain)), () => drawing.Value.Portrait);
            assets.RegisterTemplate(PrefabFetcher.GetAddress(key), () => Build(key.PrefabName, captain, drawing.Value));
        }
    }

    /// <summary>The folder and name by which a captain's portrait is known.</summary>
    public static string PortraitOf(CaptainData captain) => PortraitFolder + PictureOf(captain);

    /// <summary>Puts the parts of a drawing together below an object.</summary>
    internal static CaptainMoods AddFigure(SceneObject owner, CaptainDrawing drawing)
    {
        SceneObject figure = owner.AddChild("Figure");
        Vector2 hip = drawing.GetPart("Body").Joint;
        AddPart(figure, Vector2.Zero, "Legs", order: 1);
        SceneObject body = AddPart(figure, Vector2.Zero, "Body", order: 2);
        SceneObject farArm = AddPart(body, hip, "FarArm", order: 0);
        SceneObject head = AddPart(body, hip, "Head", order: 3);
        SceneObject arm = AddPart(body, hip, "Arm", order: 4);
        return new CaptainMoods(figure, body, head, arm, farArm);

        SceneObject AddPart(SceneObject parent, Vector2 parentsJoint, string id, int order)
        {
            CaptainPart part = drawing.GetPart(id);
            SceneObject child = parent.AddChild(id, part.Joint - parentsJoint);
            child.AddComponent(new SpriteRenderer(part.Picture) { SortingLayer = SortingLayers.MARKERS, SortingOrder = order });
            return child;
        }
    }

    private static string PictureOf(CaptainData captain) =>
        Path.GetFileNameWithoutExtension(StaticData.GetCaptainSpriteFilename(captain.Index));

    private static SceneObject Build(string name, CaptainData data, CaptainDrawing drawing)
    {
        SceneObject captain = new(name);
        captain.AddComponent(new CaptainExo(LocTableCache.CommonTable.GetString(data.NameStringKeyBase))
        {
            CaptainExoImage = drawing.Portrait,
        });

        captain.AddComponent(AddFigure(captain, drawing).CreateAnimator());
        return captain;
    }
}
