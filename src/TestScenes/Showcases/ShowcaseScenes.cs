/*
 * Describes scenes that are mostly there to be looked at: a page of languages, all captains in a
 * grid and all hulls in a row. Only the captains carry expectations, which make them taunt and
 * wait until they are idle again.
 */
using Ironwake.Engine.Animation;

namespace Ironwake.Scenes.Test.Showcases;

/// <summary>Pages on which to judge how things look.</summary>
internal sealed class ShowcaseScenes() : SceneFamily("Showcases")
{
    private const float HullSpacingInM = 32;
    private const float CaptainSpacingInM = 3;
    private const int CaptainsInRow = 13;

    public override IEnumerable<TestScene> Describe() =>
    [
        Page<LanguagesPage>("Languages"),

        Scene("Captains", stage =>
            {
                stage.Look(x: 19, y: 4, viewHeightInM: 26);
                // Fills rows of 13 from the top down. Key 15 has remainder 2 and quotient 1, so it
                // stands at x 6 and y 6.
                return new CaptainsTestGod([.. CaptainExos.AllKeys.Select((key, i) =>
                    stage.Place<Animator>(key, x: i % CaptainsInRow * CaptainSpacingInM, y: (3 - i / CaptainsInRow) * CaptainSpacingInM))]);
            })
            .Then(god => god.Taunt())
            .Within(1, "all taunt", god => god.AreAllIn("taunt"))
            .Within(3, "all have calmed down", god => god.AreAllIn("idle")),

        // Their building places show whether guns stand where they should. Drag to see the others.
        Scene("Hulls", stage =>
        {
            foreach ((int i, HullKey hull) in Hulls.AllKeys.Index())
                stage.Place(hull, x: i * HullSpacingInM);
            // One spacing along is the place of the second hull, so the view starts there.
            stage.Look(x: HullSpacingInM, y: 12, viewHeightInM: 48);
            return new SandboxTestGod();
        }),
    ];

    /// <summary>
    /// Hides the stage's panel before creating the page, which builds its own interface.
    /// </summary>
    private TestScene Page<TPage>(string name) where TPage : SceneComponent, new() => Scene(name, stage =>
    {
        stage.ShowsPanel = false;
        return new TPage();
    });
}
