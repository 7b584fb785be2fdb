using Ironwake.Scenes.Test.Running;

namespace Ironwake.Scenes.Test.Balancing.Tables;

/// <summary>One match-up alone at sea.</summary>
internal sealed class Bout<T>(Func<Stage, T> build, Func<SceneComponent>? createGod = null) where T : MatchUp
{
    /// <summary>For the defences that are built before a fight begins.</summary>
    private const float LongestPreparationInS = 600;

    public int Seed { get; init; } = 1;

    /// <summary>Puts it on a stage, and returns its god.</summary>
    public SceneComponent Build(Stage stage)
    {
        RandomGenerator.Seed(Seed);
        stage.AddSea();
        stage.AddScenario(x: 0, build);
        return createGod?.Invoke() ?? new MatchUpTestGod<T>();
    }

    /// <summary>Fights it in a host of its own, and reads the outcome before that is gone.</summary>
    /// <exception cref="InvalidOperationException">The game has logged an error.</exception>
    public TOutcome Fight<TOutcome>(float limitInS, Func<T, TOutcome> read)
    {
        using WindowlessRun run = new(new TestScene<SceneComponent>(typeof(T).Name, Build));
        T? matchUp = GameHost.Current.Scenes.Active.Find<T>();
        run.Run(LongestPreparationInS + limitInS, until: () => matchUp!.IsOver || matchUp.DurationInS >= limitInS);
        return run.Error is null ? read(matchUp!) : throw new InvalidOperationException(run.Error);
    }
}
