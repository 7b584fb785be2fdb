using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;
using Ironwake.Data.Models;
using Ironwake.Data.Static;
using Ironwake.Data.Static.Strategies;

namespace Ironwake.Tests.Data;

/// <summary>
/// Starts the game's data anew in a copy of the assembly, first touching one of the classes that read the catalogue
/// and that the catalogue reads.
/// </summary>
public sealed class StartUpTests
{
    [Theory]
    [InlineData(typeof(StaticData))]
    [InlineData(typeof(StaticPrefabKeys))]
    [InlineData(typeof(GameModel))]
    [InlineData(typeof(Loadout))]
    [InlineData(typeof(SettingsModel))]
    [InlineData(typeof(HotkeysModel))]
    [InlineData(typeof(LevelStrategies))]
    [InlineData(typeof(SideQuestStrategies))]
    [InlineData(typeof(LoadoutPreset))]
    public void TheCatalogueIsWholeWhateverIsTouchedFirst(Type first)
    {
        AssemblyLoadContext context = new(nameof(StartUpTests), isCollectible: true);
        try
        {
            Assembly game = context.LoadFromAssemblyPath(first.Assembly.Location);
            Type touched = game.GetType(first.FullName!)!;
            RuntimeHelpers.RunClassConstructor(touched.TypeHandle);
            if (touched.GetConstructor(Type.EmptyTypes) is not null)
                Activator.CreateInstance(touched);

            Type catalogue = game.GetType(typeof(StaticData).FullName!)!;
            Assert.IsType<InvalidOperationException>(
                Assert.Throws<TargetInvocationException>(() => Get(nameof(StaticData.Levels))).InnerException);

            catalogue.GetMethod(nameof(StaticData.Initialise))!.Invoke(null, null);

            Assert.Equal(40, ((ICollection)Get(nameof(StaticData.Levels))).Count);
            Assert.DoesNotContain(null, ((IEnumerable)Get(nameof(StaticData.BuildingKeys))).Cast<object?>());
            Assert.NotNull(Get(nameof(StaticData.InitialGameModel)));

            object Get(string property) => catalogue.GetProperty(property)!.GetValue(null)!;
        }
        finally
        {
            context.Unload();
        }
    }
}
