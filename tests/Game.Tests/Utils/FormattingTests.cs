using Ironwake.Engine.Localisation;
using Ironwake.Engine.Tests;
using Ironwake.Utils;
using Ironwake.Utils.Categorisation;
using ValueType = Ironwake.Utils.Categorisation.ValueType;

namespace Ironwake.Tests.Utils;

public sealed class FormattingTests : HostFixture
{
    public FormattingTests() => Host.Texts.Select(Locale.FromCode("en"));

    [Theory]
    [InlineData(0, "$0")]
    [InlineData(999, "$999")]
    [InlineData(1000, "$1K")]
    [InlineData(1500, "$1.5K")]
    [InlineData(12_345, "$12.3K")]
    [InlineData(999_499, "$999K")]
    [InlineData(999_500, "$1M")]
    [InlineData(2_500_000, "$2.5M")]
    [InlineData(-1500, "-$1.5K")]
    [InlineData(2_000_000_000_000_000, "$2000T")]
    [InlineData(long.MinValue, "-$9223372T")]
    public void AmountsAreBrief(long amount, string text) => Assert.Equal(text, CompactDollarFormat.Format(amount));

    [Fact]
    public void OnlyGainsAreShownWithASign()
    {
        Assert.Equal("", CompactDollarFormat.FormatSigned(-5));
        Assert.Equal("+$1.5K", CompactDollarFormat.FormatSigned(1500));
        Assert.Equal("+1.5K", CompactDollarFormat.FormatSignedNumber(1500));
    }

    [Fact]
    public void TheLanguageDecidesAboutSeparatorsAndArticles()
    {
        Assert.True(IndefiniteArticleHelper.AddN("Archer"));
        Assert.False(IndefiniteArticleHelper.AddN("Frigate"));
        Assert.False(IndefiniteArticleHelper.AddN(""));

        Host.Texts.Select(Locale.FromCode("de"));
        Assert.False(IndefiniteArticleHelper.AddN("Archer"));
        Assert.Equal("$1,5K", CompactDollarFormat.Format(1500));
    }

    [Theory]
    [InlineData(0.5f, ValueType.MovementSpeed, 0)]
    [InlineData(1.5f, ValueType.MovementSpeed, 1)]
    [InlineData(100, ValueType.MovementSpeed, 5)]
    [InlineData(5999, ValueType.CruiserHealth, 4)]
    [InlineData(6000, ValueType.CruiserHealth, 5)]
    public void AValueEarnsAStarForEachThresholdThatItReaches(float value, ValueType type, int stars) =>
        Assert.Equal(stars, ValueToStarsConverter.ConvertValueToStars(value, type));

    [Fact]
    public void EachStageButTheLastIsIntroduced() => Assert.Equal(
        [1, 4, 8, 11, 16, 19, 23, 27, 32],
        Enumerable.Range(1, 40).Where(LevelStages.ShowsPreBattleInterstitial));
}
