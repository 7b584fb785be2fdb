using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Seascape;
using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Layouts;

/// <summary>All hulls in a row with their building places, to see whether guns stand where they should.</summary>
internal static class HullShowcase
{
    public const string Name = "HullShowcase";

    private const float SpacingInM = 28;

    public static void Build(Scene scene)
    {
        SceneObject camera = scene.Create("Camera");
        camera.Tag = Camera.MainTag;
        camera.AddComponent(new Camera { OrthographicSize = 14 });
        scene.Add(Backdrop.Build(Skies.Sunrise));

        string[] names = [.. ContentRows.NamesIn(HullContent.Folder)];
        for (int i = 0; i < names.Length; i++)
        {
            string address = PrefabFetcher.GetAddress(new HullKey(names[i]));
            SceneObject hull = GameHost.Current.Assets.Load<Template>(address).Instantiate(scene);
            float height = hull.GetRequiredComponent<Cruiser>().YAdjustmentInM;
            hull.Transform.Position2D = new Vector2(SpacingInM * (i - (names.Length - 1) / 2f), height);
        }

        camera.AddComponent<SeaView>();
    }
}
