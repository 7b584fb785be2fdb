using Ironwake.Data;
using Ironwake.Data.Models;
using Ironwake.Data.Settings;
using Ironwake.Engine.Interface;
using Ironwake.Scenes.BattleScene;
using Ironwake.UI.BattleScene;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Tests.Battles;

/// <summary>What the captains say in battle. Level 1 has radio lines, and level 2 has none.</summary>
public sealed class DialogueTests() : BattleFixture(isDrawn: false)
{
    private const int RadioLevel = 31;

    private string? PlayerSays => Read(God.SpeechBubbles.Player);

    private string? EnemySays => Read(God.SpeechBubbles.Enemy);

    [Theory]
    [InlineData(RadioLevel - 1, true, 1, false)]
    [InlineData(RadioLevel, false, 1, false)]
    [InlineData(RadioLevel, true, 1, true)]
    [InlineData(RadioLevel - 1, true, 2, false)]
    [InlineData(RadioLevel, true, 2, true)]
    public void CaptainsTalkOnceTheRadioIsWonUnlessItIsSwitchedOff(int levelsWon, bool areHecklesAllowed, int level, bool talks)
    {
        DataProvider.SettingsManager.HecklesAllowed = areHecklesAllowed;
        StartAfter(levelsWon, level);

        Assert.Equal(talks, CountEnemyLines(seconds: 61) > 0);
    }

    [Fact]
    public void RadioLinesTakeTurnsInTheOrderInWhichTheyBecameDue()
    {
        StartAfter(RadioLevel, level: 1);
        Run(4.5f);
        Assert.Equal(Line("Greeting"), EnemySays);

        Enemy.TakeDamage(Enemy.MaxHealth / 2, Player);
        Run(0.5f);
        Player.TakeDamage(1, Enemy);
        Run(3);
        Assert.Equal((Line("Greeting"), null), (EnemySays, PlayerSays));

        Run(1.5f);
        Assert.Equal(Line("Hurt"), EnemySays);

        PointerRouter.Click(God.SpeechBubbles.Enemy.SceneObject);
        Run(0.5f);
        Assert.Equal((null, Line("FirstHit")), (EnemySays, PlayerSays));

        Run(5);
        Assert.Equal(Line("Reply"), PlayerSays);
    }

    [Fact]
    public void NoRadioLineBeginsAfterTheSinking()
    {
        StartAfter(RadioLevel, level: 1);
        Enemy.Destroy();
        Assert.Equal(0, CountEnemyLines(seconds: 9));
    }

    [Fact]
    public void HecklesComeByTimeAndOnceByHealthUpToTheirLimit()
    {
        StartAfter(levelsWon: 0, level: 2);
        God.SceneObject.AddComponent(new NPCHeckleManager(
            God.SpeechBubbles.Enemy,
            new HeckleConfig
            {
                EnableHeckles = true,
                EnableHealthThresholdHeckle = true,
                MinTimeBeforeFirstHeckle = 20,
                MaxTimeBeforeFirstHeckle = 20,
            },
            Enemy));
        Assert.Equal(0, CountEnemyLines(seconds: 5));

        Enemy.TakeDamage(Enemy.MaxHealth * 0.8f, Player);
        Assert.Equal(1, CountEnemyLines(seconds: 14));
        Assert.Equal(2, CountEnemyLines(seconds: 60));
    }

    private static string Line(string name) => LocTableCache.BattleDialogueTable.GetString($"LV001/{name}");

    private static string? Read(HeckleMessage bubble) => bubble.SceneObject.IsActive ? bubble.Message.Text : null;

    private void StartAfter(int levelsWon, int level)
    {
        for (int won = 1; won <= levelsWon; won++)
            DataProvider.GameModel.AddCompletedLevel(new CompletedLevel(won, Difficulty.Normal));
        StartWithoutOpponent(level);
    }

    /// <summary>Runs the battle, and counts how often the enemy's bubble opens.</summary>
    private int CountEnemyLines(int seconds)
    {
        int count = 0;
        for (int i = 0; i < seconds; i++)
        {
            bool wasSilent = EnemySays is null;
            Run(1);
            if (wasSilent && EnemySays is not null)
                count++;
        }

        return count;
    }
}
