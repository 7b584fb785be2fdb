using System.Numerics;
using Ironwake.Buildables.Units;
using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Effects;
using Ironwake.Effects.ParticleSystems;
using Ironwake.Engine;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Scenes.BattleScene.Scripts;

// The units that a script puts into the battle.
public sealed partial class BattleSequencer
{
    /// <returns>Whether the point may go on.</returns>
    private bool TryApply(UnitAction action, Cruiser cruiser)
    {
        if (IsHull(action.PrefabKeyName))
        {
            RefuseHull(action);
            return false;
        }

        if (!IsUnit(action.PrefabKeyName))
        {
            Log.Error($"Invalid UnitAction: {action}");
            return true;
        }

        SpawnArea area = action.Amount > 1 ? action.SpawnArea : default;
        for (int i = 0; i < action.Amount; i++)
            SpawnUnit(action, action.Position + new Vector2(RandomGenerator.Range(0, area.Width), RandomGenerator.Range(0, area.Height)), cruiser);
        return true;
    }

    private void SpawnUnit(UnitAction action, Vector2 position, Cruiser cruiser)
    {
        IUnit template = PrefabFactory.GetUnitWrapperPrefab(StaticPrefabKeyHelper.GetPrefabKey<UnitKey>(action.PrefabKeyName)).Buildable;
        if (action.PositionYIsRelativeToWaterLine)
            position.Y += Constants.WATER_LINE;
        if (action.ApplyNavalYSpawnOffset)
            position.Y += template.YSpawnOffset;

        Unit unit = ReadyUnits.Launch(template, position, cruiser);
        if (unit.Category == UnitCategory.Naval)
            SceneObject.Scene!.Find<SeaSurface>()?.Surface(position.X, unit.Size.X);
    }
}
