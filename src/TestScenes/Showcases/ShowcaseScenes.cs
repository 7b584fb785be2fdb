using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.Test.Showcases;

/// <summary>Pages on which to judge how things look.</summary>
internal sealed class ShowcaseScenes() : SceneFamily("Showcases")
{
    private const float HullSpacingInM = 28;

    public override IEnumerable<TestScene> Describe() =>
    [
        Page<ControlsPage>("Controls"),
        Page<LanguagesPage>("Languages"),
        Page<WidgetsPage>("Widgets"),

        // Their building places show whether guns stand where they should. Drag to see the others.
        Scene("Hulls", stage =>
        {
            foreach ((int i, HullKey hull) in Hulls.AllKeys.Where(PrefabFetcher.HasPrefab).Index())
                stage.Place(hull, x: i * HullSpacingInM);
            stage.Look(x: HullSpacingInM, y: 12, viewHeightInM: 48);
            return new SandboxTestGod();
        }),
    ];

    private TestScene Page<TPage>(string name) where TPage : SceneComponent, new() => Scene(name, stage =>
    {
        stage.ShowsPanel = false;
        return new TPage();
    });
}
