using System.Text.RegularExpressions;
using Ironwake.Content.Recipes.Buildables;
using Ironwake.Content.Recipes.Hulls;

namespace Ironwake.Content.Tests;

/// <summary>A designer who writes numbers that can't work is told where.</summary>
public sealed class RowFaultTests
{
    // The leading "_" keeps it out of the game's lists.
    private const string Name = "_Trial";

    [Theory]
    [InlineData("Artillery", "\"maxVelocityInMPerS\"", "20", "maxVelocityInMPerS")]
    [InlineData("Artillery", "\"accuracy\"", "0", "accuracy")]
    [InlineData("Artillery", "\"projectileType\"", "\"rocket\"", "projectileType")]
    [InlineData("Artillery", "\"damage\"", "1, \"damgae\": 1", "damgae")]
    [InlineData("Artillery", "\"damage\"", "1, \"initialVelocityMultiplier\": 0.5", "initialVelocityMultiplier")]
    [InlineData("Artillery", "\"maxHealth\"", "0", "maxHealth")]
    [InlineData("Mortar", "\"damage\"", "1, \"gravityScale\": 0", "gravityScale")]
    [InlineData("ShipTurret", "\"turretRotateSpeedInDegrees\"", "0", "turretRotateSpeedInDegrees")]
    [InlineData("RocketHacker", "\"kind\"", "\"lighthouse\"", "kind")]
    public void AFaultOfABuildingIsNamedWithFileAndField(string row, string field, string value, string blamed) =>
        AssertRefused("Buildings", row, field, value, blamed, BuildableContent.Buildings.Read);

    [Theory]
    [InlineData("\"maxHealth\"", "0", "maxHealth")]
    [InlineData("\"boostAmount\"", "0", "boostAmount")]
    public void AFaultOfAHullIsNamedWithFileAndField(string field, string value, string blamed) =>
        AssertRefused(HullContent.Folder, "Yeti", field, value, blamed, HullContent.Read);

    /// <summary>Reads a copy of a row in which the first field of that name has another value.</summary>
    private static void AssertRefused(string folder, string row, string field, string value, string blamed, Func<string, object> read)
    {
        string file = Path.Combine(AppContext.BaseDirectory, "Content", "Rows", folder, $"{Name}.json");
        string sound = File.ReadAllText(file.Replace(Name, row));
        File.WriteAllText(file, new Regex($"{field}: [^,}}]+").Replace(sound, $"{field}: {value}", count: 1));
        try
        {
            string message = Assert.Throws<InvalidDataException>(() => read(Name)).Message;

            Assert.Contains($"{folder}/{Name}.json", message);
            Assert.Contains(blamed, message);
        }
        finally
        {
            File.Delete(file);
        }
    }
}
