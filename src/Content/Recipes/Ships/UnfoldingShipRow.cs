using System.Numerics;
using System.Text.Json.Serialization;
using Ironwake.Engine.Drawing.Pictures;

namespace Ironwake.Content.Recipes.Ships;

/// <summary>
/// A ship that is built as its picture alone; its parts come out afterwards. The row describes it unfolded, and its
/// boxes are half as long as it is then.
/// </summary>
public sealed record UnfoldingShipRow : ShipRow
{
    public required UnfoldingRow Unfolding { get; init; }

    [JsonIgnore]
    public override PaintedSprite ConstructionSilhouette => field ??= new CompositeSprite(
        Settings.KeyName, [new SpritePiece(Pictures.Find(Picture), Matrix3x2.CreateTranslation(PictureCentre))]);

    protected override void Check()
    {
        base.Check();
        RowFaults.RequireAny(Unfolding.Folds, "unfolding.folds");

        HashSet<string> earlierParts = [];
        foreach (FoldRow fold in Unfolding.Folds)
        {
            RowFaults.Require(Parts.Any(part => part.Name == fold.Part), "part", $"names {fold.Part}, which isn't among the parts");
            RowFaults.Require(fold.Parent is null || earlierParts.Contains(fold.Parent), "parent", "must name an earlier fold");
            RowFaults.Require(fold.Weapons.All(name => Weapons.Any(weapon => weapon.Name == name)), "weapons", "must name weapons of the ship");
            RowFaults.Require(fold.ToInS > fold.FromInS, "toInS", "must be above fromInS");
            earlierParts.Add(fold.Part);
        }
    }
}
