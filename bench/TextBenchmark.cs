/*
 * Times how fast lines of text are laid out and drawn, in four cases that run from cold to
 * unchanged. All cases go through the local Draw, which begins the shared list anew each time, so
 * that lines don't pile up in it.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Text;

namespace Ironwake.Bench;

/// <summary>Lines of text as an interface shows them: new, with a changing number, and unchanged.</summary>
internal sealed class TextBenchmark : IBenchmark
{
    private const int Lines = 1000;

    public string Name => "text";

    public void Run(Table table)
    {
        DrawList list = new();
        list.Begin(new Vector2(1920, 1080));
        TextStyle style = new() { Size = 17 };

        long start = Stopwatch.GetTimestamp();
        // Timed once and before the other cases, so one-off costs of the first layout and draw
        // fall in this figure.
        Draw(new TextLayout("Heavy gun. Shells cruisers and buildings.", style));
        table.Add("first line of text", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        int number = 0;
        // The three holes are filled from left to right, so a line shows one number three times
        // before it goes up.
        double fresh = Stopclock.MedianInMs(Lines, () =>
            Draw(new TextLayout($"Gun{number} shells{number} cruisers{number++}", style)));
        table.Add("text lines of new words shaped and drawn", 1000 / fresh, "a second");

        TextLayout counter = new("", style);
        double changing = Stopclock.MedianInMs(Lines, () =>
        {
            // The remainder keeps the text within 0 to 99, so the same hundred texts come round
            // again.
            counter.Text = (number++ % 100).ToString(CultureInfo.InvariantCulture);
            Draw(counter);
        });
        table.Add("text lines with a changed number", 1000 / changing, "a second");

        TextLayout steady = new("Heavy gun. Shells cruisers and buildings.", style);
        double cached = Stopclock.MedianInMs(Lines, () => Draw(steady));
        table.Add("cached text line", cached * 1000, "µs");

        void Draw(TextLayout layout)
        {
            list.Begin(new Vector2(1920, 1080));
            layout.Draw(list, Matrix3x2.Identity, Colour.White);
        }
    }
}
