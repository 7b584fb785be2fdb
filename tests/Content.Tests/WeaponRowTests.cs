using System.Text.RegularExpressions;
using Ironwake.Content.Recipes.Buildables;

namespace Ironwake.Content.Tests;

/// <summary>A designer who writes numbers that can't work is told where.</summary>
public sealed class WeaponRowTests : IDisposable
{
    // The leading "_" keeps it out of the game's lists.
    private const string Name = "_Trial";

    private readonly string _file = Path.Combine(AppContext.BaseDirectory, "Content", "Rows", "Buildings", $"{Name}.json");

    public void Dispose() => File.Delete(_file);

    [Theory]
    [InlineData("Artillery", "\"maxVelocityInMPerS\"", "20", "maxVelocityInMPerS")]
    [InlineData("Artillery", "\"accuracy\"", "0", "accuracy")]
    [InlineData("Artillery", "\"projectileType\"", "\"rocket\"", "projectileType")]
    [InlineData("Artillery", "\"damage\"", "1, \"damgae\": 1", "damgae")]
    [InlineData("Artillery", "\"damage\"", "1, \"initialVelocityMultiplier\": 0.5", "initialVelocityMultiplier")]
    [InlineData("Artillery", "\"maxHealth\"", "0", "maxHealth")]
    [InlineData("Mortar", "\"damage\"", "1, \"gravityScale\": 0.5", "gravityScale")]
    [InlineData("ShipTurret", "\"turretRotateSpeedInDegrees\"", "0", "turretRotateSpeedInDegrees")]
    [InlineData("RocketHacker", "\"kind\"", "\"lighthouse\"", "kind")]
    public void AFaultIsNamedWithFileAndField(string row, string field, string value, string blamed)
    {
        string sound = File.ReadAllText(_file.Replace(Name, row));
        File.WriteAllText(_file, new Regex($"{field}: [^,}}]+").Replace(sound, $"{field}: {value}", count: 1));

        string message = Assert.Throws<InvalidDataException>(() => BuildableContent.Buildings.Read(Name)).Message;

        Assert.Contains($"Buildings/{Name}.json", message);
        Assert.Contains(blamed, message);
    }
}
