using Ironwake.Scenes.Test.Balancing.Siege;
using UnitKeys = Ironwake.Data.Static.StaticPrefabKeys.Units;

namespace Ironwake.Scenes.Test.Balancing.Tables;

/// <summary>
/// The yardstick of defences: what an attack must cost to win, if the defence costs 1. Against what it is there to
/// answer, a defence is to win by a little.
/// </summary>
/// <remarks>It is made while there is a host with the game's content, and measures when there is none.</remarks>
internal sealed class BreakEven(BuildableKey attacker, BuildingKey defence)
{
    public const float LeastRatio = 1.05f;
    public const float MostRatio = 1.5f;

    /// <summary>Long enough for several salvoes, and too short to sink the hull.</summary>
    public const float BarrageInS = 70;

    private const float LeastTried = 0.5f;
    private const float MostTried = 4;
    private const int NumOfHalvings = 6;

    private static readonly int[] Seeds = [1, 2, 3, 4, 5];

    private readonly float _costRatioOfOne = attacker.Template.CostInDroneS / defence.Template.CostInDroneS;
    private readonly int _numOfDefences = AssaultTest.CountRow(defence);

    /// <summary>What each defence is there to answer. Whatever else it meets outranges it, overflies it or is not its business.</summary>
    public static IEnumerable<(BuildingKey Defence, BuildableKey Attacker)> Answers =>
    [
        .. Answer(Buildings.ShipTurret, UnitKeys.AttackRIB, UnitKeys.AttackBoat),
        .. Answer(Buildings.Mortar, UnitKeys.GunBoat, UnitKeys.Frigate, UnitKeys.RocketTurtle, UnitKeys.Mannowar),
        .. Answer(Buildings.Coastguard, UnitKeys.GlassCannoneer, UnitKeys.TeslaTurtle),
        .. Answer(Buildings.Coastguard, UnitKeys.Destroyer, UnitKeys.SiegeDestroyer, UnitKeys.Mannowar),
        .. Answer(Buildings.AirTurret, UnitKeys.Bomber, UnitKeys.SteamCopter, UnitKeys.Kamikazee),
        .. Answer(Buildings.FlakTurret, UnitKeys.Bomber, UnitKeys.SteamCopter, UnitKeys.Kamikazee),
        .. Answer(Buildings.SamSite, UnitKeys.Bomber, UnitKeys.SteamCopter, UnitKeys.StratBomber, UnitKeys.Broadsword, UnitKeys.Kamikazoo),
        .. Answer(Buildings.CIWS, UnitKeys.Bomber, UnitKeys.SteamCopter, UnitKeys.Kamikazee, UnitKeys.Kamikazoo),
        .. Answer(Buildings.TeslaField, UnitKeys.Bomber, UnitKeys.SteamCopter, UnitKeys.Kamikazee, UnitKeys.Kamikazoo),
        .. Answer(Buildings.UltraCIWS, UnitKeys.Bomber, UnitKeys.SteamCopter, UnitKeys.StratBomber, UnitKeys.Broadsword, UnitKeys.Kamikazoo),
        .. Answer(Buildings.TeslaCoil, Buildings.RocketLauncher, Buildings.MissilePod, Buildings.FirecrackerVLS),
    ];

    /// <summary>The one fight to watch: at the same cost, or one gun against one guard.</summary>
    public SceneComponent Build(Stage stage) => attacker is UnitKey unit
        ? Assault(unit, costRatio: 1, Seeds[0]).Build(stage)
        : Barrage([defence], Seeds[0]).Build(stage);

    /// <summary>The mean of the seeds, then the least and the most.</summary>
    public string Describe()
    {
        float[] ratios = [.. Seeds.Select(Find)];
        float mean = ratios.Average();
        string mark = !Answers.Contains((defence, attacker)) ? "" : mean is >= LeastRatio and <= MostRatio ? "* " : "! ";
        return mark + (float.IsInfinity(mean) ? "never"
            : ratios.Max() == LeastTried ? "always"
            : $"{mean:0.00} ({ratios.Min():0.00}-{ratios.Max():0.00})");
    }

    /// <summary>A guard can't destroy a gun across the sea. It is worth the part of the gun whose damage it keeps off.</summary>
    public float FindCancelledCost(float bareDamage, float guardedDamage) => (1 - guardedDamage / bareDamage) * _costRatioOfOne;

    private static IEnumerable<(BuildingKey, BuildableKey)> Answer(BuildingKey defence, params BuildableKey[] attackers) =>
        attackers.Select(attacker => (defence, attacker));

    /// <returns>Infinity if not even the largest wave wins.</returns>
    private float Find(int seed)
    {
        if (attacker is not UnitKey unit)
            return FindCancelledCost(Bombard([], seed), Bombard([defence], seed));

        float mostTried = Math.Min(MostTried, Constants.POPULATION_LIMIT * _costRatioOfOne / _numOfDefences);
        (float lost, float won) = (LeastTried, mostTried);
        for (int i = 0; i < NumOfHalvings; i++)
        {
            float ratio = MathF.Sqrt(lost * won);
            bool isHeld = Assault(unit, ratio, seed).Fight(AssaultTest.LimitInS, assault => assault.Winner == Direction.Right);
            (lost, won) = isHeld ? (ratio, won) : (lost, ratio);
        }

        return won == mostTried ? float.PositiveInfinity : lost == LeastTried ? LeastTried : MathF.Sqrt(lost * won);
    }

    private float Bombard(BuildingKey[] guards, int seed) => Barrage(guards, seed).Fight(BarrageInS, siege => siege.HullDamage);

    private Bout<AssaultTest> Assault(UnitKey unit, float costRatio, int seed) =>
        new(stage => new AssaultTest(stage, unit, defence, costRatio)) { Seed = seed };

    private Bout<SiegeTest> Barrage(BuildingKey[] guards, int seed) => new(stage => new SiegeTest(stage, attacker, guards)) { Seed = seed };
}
