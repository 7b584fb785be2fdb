using Ironwake.Buildables.Units.Aircraft;
using Ironwake.Scenes.Test.Balancing.Groups;

namespace Ironwake.Scenes.Test.Balancing;

/// <summary>A row of one kind against a row of another, until one of them is gone.</summary>
internal class BuildableVsBuildableTest(Stage stage) : MatchUp(stage)
{
    private const int DEFAULT_OFFSET_FROM_CENTRE_IN_M = 15;

    private (float Left, float Right)? _healthAtEnd;

    public required BuildableGroupController LeftGroupController { get; init; }

    public required BuildableGroupController RightGroupController { get; init; }

    /// <summary>From the centre to where the left row begins.</summary>
    public int LeftOffsetInM { get; init; } = DEFAULT_OFFSET_FROM_CENTRE_IN_M;

    public int RightOffsetInM { get; init; } = DEFAULT_OFFSET_FROM_CENTRE_IN_M;

    public BuildableGroup LeftGroup { get; private set; } = null!;

    public BuildableGroup RightGroup { get; private set; } = null!;

    /// <summary>The share of its health that each row has, or had at the end.</summary>
    public (float Left, float Right) Health => _healthAtEnd ?? (HealthOf(LeftGroup), HealthOf(RightGroup));

    public override void Initialise(Helper baseHelper)
    {
        Vector2 leftPosition = Centre - new Vector2(LeftOffsetInM, 0);
        Vector2 rightPosition = Centre + new Vector2(RightOffsetInM, 0);
        (ICruiser left, ICruiser right) = CreateCruisers(baseHelper, leftPosition, rightPosition);
        BuildableInitialisationArgs leftArgs = baseHelper.CreateSide(left, right, CreateLeftAircraftProvider(leftPosition, rightPosition));
        BuildableInitialisationArgs rightArgs = baseHelper.CreateSide(right, left);

        LeftGroup = Enlist(LeftGroupController.Initialise(baseHelper, leftArgs, leftPosition), winnerIfDestroyed: Direction.Right);
        RightGroup = Enlist(RightGroupController.Initialise(baseHelper, rightArgs, rightPosition), winnerIfDestroyed: Direction.Left);
        StandInFor(right, RightGroup.Buildables);
        DetailsText.Text = $"{Describe(LeftGroup)} vs {Describe(RightGroup)}";
        StartClock();
        OnInitialised(baseHelper);
    }

    protected virtual AircraftProvider? CreateLeftAircraftProvider(Vector2 leftPosition, Vector2 rightPosition) => null;

    protected virtual void OnInitialised(Helper helper) { }

    protected override void OnEnded() => _healthAtEnd = Health;

    private static string Describe(BuildableGroup group) => $"{group.BuildableKey.PrefabName}: {group.NumOfBuildables}";

    private static float HealthOf(BuildableGroup group) =>
        group.Buildables.Sum(buildable => buildable.Health / buildable.MaxHealth) / group.NumOfBuildables;

    private BuildableGroup Enlist(BuildableGroup group, Direction winnerIfDestroyed)
    {
        foreach (IBuildable buildable in group.Buildables)
            Enlist(buildable);

        // Later than all who count the last member's end.
        group.BuildablesDestroyed += (_, _) => CallAfter(0, () => OnScenarioComplete(winnerIfDestroyed));
        return group;
    }
}
