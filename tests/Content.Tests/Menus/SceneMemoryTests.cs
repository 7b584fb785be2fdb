using System.Runtime.CompilerServices;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Scenes;
using Ironwake.Scenes.BattleScene;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Content.Tests.Menus;

/// <summary>One forgotten subscription to something static keeps a whole scene in memory.</summary>
public sealed class SceneMemoryTests() : MenusFixture(isDrawn: true)
{
    private readonly List<(string Name, WeakReference Scene)> _left = [];

    [Fact]
    public void NothingHoldsOnToEarlierBattlesAndMenus()
    {
        CompleteLevels(39);
        StartGame();

        Visit(GameMode.Tutorial, level: 1, isWon: false);
        Visit(GameMode.Campaign, level: 32, isWon: true);
        Visit(GameMode.Gauntlet, level: 1, isWon: false);
        Visit(GameMode.SideQuest, level: 1, isWon: true);

        // The statics of a battle last until the next one.
        (string Name, WeakReference Scene)[] earlier = [.. _left];
        Visit(GameMode.Campaign, level: 2, isWon: false);
        GC.Collect();

        Assert.Empty(earlier.Where(visit => visit.Scene.IsAlive).Select(visit => visit.Name));
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private void Visit(GameMode mode, int level, bool isWon)
    {
        RememberScene(mode);
        ApplicationModel.Mode = mode;
        ApplicationModel.SelectedLevel = level;
        SceneNavigator.GoToScene(SceneNames.BATTLE_SCENE, stopMusic: true);
        WaitForScene(SceneNames.BATTLE_SCENE);
        RememberScene(mode);
        Run(20);

        BattleSceneGod god = BattleSceneGod.Instance!;
        OpenMenuOfFactory(god);
        if (isWon)
            god.AICruiser.Destroy();
        god.CompletionHandler.CompleteBattle(wasVictory: false, retryLevel: false);
        WaitForScene(SceneNavigator.Destination!);
        RememberScene(mode);

        SceneNavigator.GoToScene(SceneNames.SCREENS_SCENE, stopMusic: true);
        WaitForMenus();
    }

    /// <summary>The menu follows what the factory is about to make, of which at first there is only the template.</summary>
    private static void OpenMenuOfFactory(BattleSceneGod god)
    {
        IBuildableWrapper<IBuilding> template = PrefabFactory.GetBuildingWrapperPrefab(StaticPrefabKeys.Buildings.NavalFactory);
        IFactory factory = (IFactory)god.PlayerCruiser.ConstructBuilding(
            template, god.PlayerCruiser.SlotAccessor.GetFreeSlot(template.Buildable.SlotSpecification), ignoreBuildTime: true);
        factory.StartBuildingUnit(PrefabFactory.GetUnitWrapperPrefab(StaticPrefabKeys.Units.AttackBoat));
        god.UIManager.ShowFactoryUnits(factory);
    }

    private void RememberScene(GameMode mode) => _left.AddRange(
        Host.Scenes.LoadedScenes.SelectMany(scene => scene.Roots.Select(root => ($"{mode}: {scene.Name}/{root.Name}", new WeakReference(root)))));
}
