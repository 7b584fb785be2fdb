// What nearly every scene needs.
global using System.Numerics;
global using Ironwake.Buildables;
global using Ironwake.Buildables.Buildings;
global using Ironwake.Buildables.Units;
global using Ironwake.Cruisers;
global using Ironwake.Data.Models.PrefabKeys;
global using Ironwake.Data.Static;
global using Ironwake.Engine;
global using Ironwake.Scenes.Test.Describing;
global using Ironwake.Scenes.Test.Utilities;
global using Ironwake.Utils;
global using static Ironwake.Data.Static.StaticPrefabKeys;
global using Helper = Ironwake.Scenes.Test.Utilities.Helper;
