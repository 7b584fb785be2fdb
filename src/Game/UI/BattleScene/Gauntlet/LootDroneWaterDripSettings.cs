using Ironwake.Engine.Drawing;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>How water runs off what has come out of the sea. Lengths are units of the design.</summary>
public sealed record LootDroneWaterDripSettings
{
    /// <summary>Round at the top, pointed at the bottom.</summary>
    public required Sprite Sprite { get; init; }

    /// <summary>Drops a second, from the beginning of the trickle to its end.</summary>
    public Curve Taper { get; init; } =
        Curve.Smooth(new(0, 34, 0, -55), new(0.22f, 18, -40, -28), new(0.5f, 8, -22, -14), new(0.78f, 2.4f, -10, -6), new(1, 0.4f, -4, 0));

    /// <summary>Of the trickle.</summary>
    public float DurationInS { get; init; } = 0.9f;

    /// <summary>The drops that leave each thing at once, before the trickle.</summary>
    public int BurstPerPoint { get; init; } = 4;

    public float Gravity { get; init; } = 2400;

    /// <summary>How much longer a drop is at full speed.</summary>
    public float MaxStretch { get; init; } = 2.4f;

    public float MinDropSize { get; init; } = 16;

    public float MaxDropSize { get; init; } = 30;
}
