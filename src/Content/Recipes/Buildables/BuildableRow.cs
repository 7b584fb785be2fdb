using System.Numerics;
using System.Text.Json.Serialization;
using Ironwake.Buildables;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Engine;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>
/// What the rows of all buildings and units say. Places are measured from the foot, the middle of the picture's lower
/// edge: forward and up.
/// </summary>
public abstract record BuildableRow : IJsonOnDeserialized
{
    /// <summary>The family, which decides what else the row holds and how it is built.</summary>
    public required string Kind { get; init; }

    /// <summary>The silhouette without what moves: folder and name.</summary>
    public required string Picture { get; init; }

    /// <summary>Further pictures, each on an object of its own.</summary>
    public IReadOnlyList<PartRow> Parts { get; init; } = [];

    /// <summary>What can be hit; together they give the size. Without any it is the whole picture.</summary>
    public IReadOnlyList<BoxRow> Boxes { get; init; } = [];

    public IReadOnlyList<LightRow> Lights { get; init; } = [];
    public IReadOnlyList<WeaponRow> Weapons { get; init; } = [];

    /// <summary>How high the smoke of damage begins; half the picture's height unless it is given.</summary>
    public float? SmokeYInM { get; init; }

    /// <summary>Folder and name; none where the effect of its end brings its own sound.</summary>
    [JsonIgnore]
    public virtual string? DeathSound => null;

    /// <summary>The numbers that all families have.</summary>
    [JsonIgnore]
    public abstract BuildableSettings CommonSettings { get; }

    /// <summary>With those that a family keeps apart.</summary>
    internal virtual IReadOnlyList<WeaponRow> AllWeapons => Weapons;

    /// <summary>The whole thing at rest, with parts and barrels, as menus show it.</summary>
    [JsonIgnore]
    public PaintedSprite Silhouette => field ??= new CompositeSprite(CommonSettings.KeyName, [.. FindPieces()]);

    /// <summary>What fills up under construction.</summary>
    [JsonIgnore]
    public virtual PaintedSprite ConstructionSilhouette => Silhouette;

    /// <summary>Where the foot lies, seen from the thing's own position. That is the picture's middle as a rule.</summary>
    [JsonIgnore]
    public virtual Vector2 Foot => new(0, -Pictures.Find(Picture).Size.Y / 2);

    internal Vector2 PictureCentre => FindPlace(0, Pictures.Find(Picture).Size.Y / 2);

    /// <summary>From the measures of the row to the thing's own frame.</summary>
    public Vector2 FindPlace(float xInM, float yInM) => Foot + new Vector2(xInM, yInM);

    public Rect FindArea(BoxRow box) => box.FindArea(Foot);

    void IJsonOnDeserialized.OnDeserialized() => Check();

    /// <summary>Refuses numbers that can't work, through <see cref="RowFaults"/>.</summary>
    protected virtual void Check()
    {
        RowFaults.RequirePositive(CommonSettings.MaxHealth, "settings.maxHealth");
        RowFaults.RequirePositive(CommonSettings.NumOfDronesRequired, "settings.numOfDronesRequired");
        RowFaults.RequirePositive(CommonSettings.BuildTimeInS, "settings.buildTimeInS");
    }

    private IEnumerable<SpritePiece> FindPieces()
    {
        yield return new SpritePiece(Pictures.Find(Picture), Matrix3x2.CreateTranslation(PictureCentre));
        foreach (PartRow part in Parts)
            yield return new SpritePiece(Pictures.Find(part.Picture), Matrix3x2.CreateTranslation(FindPlace(part.XInM, part.YInM)));

        foreach (BarrelRow barrel in Weapons.SelectMany(weapon => weapon.Barrels))
        {
            if (barrel.Picture is { } picture)
                yield return new SpritePiece(Pictures.Find(picture), barrel.RestPose * Matrix3x2.CreateTranslation(Foot));
        }
    }
}
