using System.Numerics;
using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Recipes.Weapons;

/// <summary>One barrel of a weapon. Its picture points forward, with the bore at half its height.</summary>
public sealed record BarrelRow
{
    /// <summary>The pivot, measured like everything in the row of what carries it.</summary>
    public required float XInM { get; init; }

    public required float YInM { get; init; }

    /// <summary>Folder and name; none for a barrel that isn't seen.</summary>
    public string? Picture { get; init; }

    /// <summary>How far the picture reaches behind the pivot.</summary>
    public float BreechInM { get; init; }

    /// <summary>Its elevation until it has a target, and in menus.</summary>
    public float AngleInDegrees { get; init; }

    /// <summary>Where shots leave, along and above the bore from the pivot. Without any, at the picture's end.</summary>
    public IReadOnlyList<MuzzleRow> Muzzles { get; init; } = [];

    /// <summary>Lights that turn with it, measured like the muzzles.</summary>
    public IReadOnlyList<LightRow> Lights { get; init; } = [];

    /// <summary>From the decision to fire until the shot leaves, so that several barrels fire one after the other.</summary>
    public float DelayInS { get; init; }

    internal Vector2 Place => new(XInM, YInM);
    internal Vector2 PictureCentre => new(Length / 2 - BreechInM, 0);

    internal IReadOnlyList<Vector2> MuzzlePlaces => Muzzles.Count > 0
        ? [.. Muzzles.Select(muzzle => new Vector2(muzzle.XInM, muzzle.YInM))]
        : [new Vector2(Length - BreechInM, 0)];

    /// <summary>From the picture's frame to that of the row.</summary>
    internal Matrix3x2 RestPose => Matrix3x2.CreateTranslation(PictureCentre)
        * Matrix3x2.CreateRotation(float.DegreesToRadians(AngleInDegrees))
        * Matrix3x2.CreateTranslation(Place);

    private float Length => Picture is null ? 0 : Pictures.Find(Picture).Size.X;
}

/// <summary>Where shots leave a barrel.</summary>
public sealed record MuzzleRow(float XInM, float YInM = 0);
