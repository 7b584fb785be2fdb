using System.Numerics;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Text;

namespace Ironwake.Engine.Tests.Texts;

public sealed class TextLayoutTests : HostFixture
{
    private const string Sentence = "Heavy gun. Shells cruisers and buildings.";

    private static readonly TextStyle _style = new() { Size = 20 };

    [Theory]
    [InlineData(Sentence, 1000, 1)]
    [InlineData(Sentence, 300, 2)]
    [InlineData("One\nTwo\r\n\nFour", 1000, 4)]
    [InlineData("Unbreakableaswordsgo", 100, 3)]
    [InlineData("敵の巡洋艦が砲撃を開始した", 140, 2)]
    [InlineData("", 100, 1)]
    public void LinesEndAtTheWidth(string text, float width, int lines)
    {
        TextLayout layout = new(text, _style) { Box = new Vector2(width, 500) };

        Assert.Equal(lines, layout.LineCount);
        Assert.True(layout.Area.Width <= width);
    }

    [Theory]
    [InlineData(float.PositiveInfinity, 0)]
    [InlineData(200, 0)]
    [InlineData(200, 4)]
    public void ABoxOfThePreferredSizeHoldsTheText(float width, float letterSpacing)
    {
        TextLayout layout = new(Sentence, _style with { Overflow = TextOverflow.Ellipsis, LetterSpacing = letterSpacing });
        Vector2 preferred = layout.GetPreferredSize(width);
        layout.Box = preferred;

        Assert.Equal(preferred.Y, layout.Area.Height, 0.01);
        Assert.Equal(preferred.X, layout.Area.Width, 0.01);
    }

    [Theory]
    [InlineData(TextOverflow.Spill, true, 9)]
    [InlineData(TextOverflow.Ellipsis, true, 2)]
    [InlineData(TextOverflow.Ellipsis, false, 1)]
    public void TooMuchTextSpillsOrIsCut(TextOverflow overflow, bool wraps, int lines)
    {
        TextLayout layout = new($"{Sentence} {Sentence} {Sentence}", _style with { Overflow = overflow, Wraps = wraps })
        {
            Box = new Vector2(170, 50),
        };

        Assert.Equal(lines, layout.LineCount);
        Assert.True(layout.Area.Width <= 170);
        Assert.Equal(overflow != TextOverflow.Spill, layout.Area.Height <= 50);
    }

    [Fact]
    public void AnEmptyTextStandsInASqueezedBox() =>
        Assert.Equal(1, new TextLayout("", _style with { Overflow = TextOverflow.Ellipsis }) { Box = new Vector2(-5, 10) }.LineCount);

    [Fact]
    public void BestFitIsTheGreatestSizeThatFits()
    {
        TextStyle style = _style with { HasBestFit = true, SmallestSize = 10, LargestSize = 48 };
        TextLayout layout = new("Raptor", style) { Box = new Vector2(400, 100) };
        Assert.Equal(48, layout.FontSize);

        layout.Text = Sentence;
        float size = layout.FontSize;
        Assert.InRange(size, 11, 47);
        Assert.True(layout.Area.Height <= 100);
        TextLayout larger = new(Sentence, _style with { Size = size + 1 }) { Box = layout.Box };
        Assert.True(larger.Area.Height > 100);
    }

    [Theory]
    [InlineData("A <b>bold</b> <i>move</i>", "A bold move")]
    [InlineData("<color=#c23b21>Red</color> <size=80%>small</size>", "Red small")]
    [InlineData("3 < 4 > 2", "3 < 4 > 2")]
    [InlineData("<quad> <color=#12>x</color> </b>", "<quad> <color=#12>x</color> </b>")]
    public void UnknownMarkupIsText(string text, string shown) =>
        Assert.Equal(shown, new TextLayout(text, _style).PlainText);

    [Fact]
    public void MarkupChangesWeightAndSize()
    {
        float plain = new TextLayout("Trident", _style).GetPreferredSize().X;
        Assert.True(new TextLayout("<b>Trident</b>", _style).GetPreferredSize().X > plain);
        Assert.Equal(plain * 0.8f, new TextLayout("<size=80%>Trident</size>", _style).GetPreferredSize().X, 0.01);
    }

    [Fact]
    public void ACaretIsFoundWhereItStands()
    {
        TextLayout layout = new("Drones\nready <b>now</b>", _style) { Box = new Vector2(300, 100) };
        for (int i = 0; i <= layout.PlainText.Length; i++)
            Assert.Equal(i, layout.FindCharacter(layout.GetCaret(i).Centre));
    }

    [Fact]
    public void WithoutABoxTextLiesAroundThePoint()
    {
        TextLayout layout = new("-250", _style with
        {
            Horizontal = HorizontalAlignment.Centre,
            Vertical = VerticalAlignment.Middle,
        });
        Assert.True(layout.Area.Centre.Length() < 0.01f);
    }

    [Fact]
    public void ALetterThatNoFontHasIsALogLineAndABox()
    {
        string unknown = char.ConvertFromUtf32(0x10FFF0);
        List<LogLine> warnings = [];
        Log.Written += warnings.Add;
        Vector2 size = new TextLayout(unknown + unknown, _style).GetPreferredSize();
        Log.Written -= warnings.Add;

        Assert.True(size.X > 0);
        Assert.Single(warnings);
    }

    [Theory]
    [InlineData("Trident 12", "0000000000")]
    [InlineData("go אבג 12 x", "00011112200")]
    [InlineData("אבג abc 12.", "11112222221")]
    [InlineData("אב 1,5%", "1112222")]
    public void MixedTextIsReadBothWays(string text, string expected)
    {
        byte[] levels = new byte[text.Length];
        ReadingOrder.FindLevels(text, levels);
        Assert.Equal(expected, string.Concat(levels));
    }

    [Fact]
    public void UnchangedTextIsDrawnWithoutGarbageAndKnownLettersWithoutNewPictures()
    {
        DrawList list = new();
        list.Begin(new Vector2(800, 600));
        TextLayout layout = new(Sentence, _style);
        Draw(layout);
        Texture atlas = list.Batches[0].Texture;
        int version = atlas.Version;

        Assert.Equal(0, Garbage.Of(() => Draw(layout)));

        Draw(new TextLayout(Sentence, _style));
        Assert.Equal(version, atlas.Version);
        Assert.Equal(1, list.Batches.Length);

        void Draw(TextLayout text) => text.Draw(list, Matrix3x2.Identity, Colour.White);
    }
}
