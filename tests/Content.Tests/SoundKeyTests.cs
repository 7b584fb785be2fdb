using System.Reflection;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.UI.Sound;

namespace Ironwake.Content.Tests;

public sealed class SoundKeyTests
{
    [Fact]
    public void EveryFixedSoundHasAClip()
    {
        using GameHost host = new();
        SoundContent.Register(host.Assets);

        string[] missing =
        [
            .. KeysOf(typeof(SoundKeys))
                .Select(key => SoundContent.AddressOf($"{key.Type}/{key.Name}"))
                .Where(address => !host.Assets.Contains(address)),
        ];
        Assert.Empty(missing);
    }

    private static IEnumerable<SoundKey> KeysOf(Type type) => type.GetNestedTypes().SelectMany(KeysOf)
        .Concat(type.GetProperties(BindingFlags.Public | BindingFlags.Static).SelectMany(property => property.GetValue(null) switch
        {
            SoundKey key => [key],
            SoundKeyPair pair => [pair.PrimaryKey, pair.SecondaryKey],
            _ => Array.Empty<SoundKey>(),
        }));
}
