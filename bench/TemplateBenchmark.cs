/*
 * Times how fast a template of ten objects is copied, first cold and then warm. Run keeps one
 * Template for all rounds, while TimeCopies gives each round a new GameHost, so copies do not pile
 * up from round to round.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Physics;

namespace Ironwake.Bench;

/// <summary>Copies of a template of ten objects, as a battle makes them for its pools.</summary>
internal sealed class TemplateBenchmark : IBenchmark
{
    private const int Copies = 600;

    public string Name => "templates";

    public void Run(Table table)
    {
        Template template = new("Effect", BuildEffect);
        double first = TimeCopies(template);
        // The median of 21 rounds: sorted, index 10 has ten on either side.
        double later = Enumerable.Range(0, 21).Select(_ => TimeCopies(template)).Order().ElementAt(10);
        table.Add($"first {Copies} copies of a ten-object template", first, "ms");
        // 600 copies in 30 ms would be 20,000 a second.
        table.Add("copies of a ten-object template", Copies / later * 1000, "a second");
    }

    private static double TimeCopies(Template template)
    {
        using GameHost host = new();
        // A single call, so the median is its time; making the host is left out.
        return Stopclock.MedianInMs(1, () =>
        {
            for (int i = 0; i < Copies; i++)
                template.Instantiate();
        });
    }

    private static SceneObject BuildEffect()
    {
        SceneObject root = new("Effect");
        root.AddComponent(new Body { IsKinematic = true });
        // Nine parts and the root make the ten objects.
        for (int i = 0; i < 9; i++)
        {
            SceneObject part = root.AddChild("Part", new Vector2(i, 0));
            part.AddComponent(new CircleShape(0.1f));
            part.AddComponent<Spark>();
        }

        return root;
    }

    private sealed class Spark : SceneComponent
    {
        protected internal override void OnFrame() => Transform.Rotate(1);
    }
}
