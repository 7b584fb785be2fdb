using System.Diagnostics;
using System.Reflection;
using System.Runtime.CompilerServices;
using Ironwake.Engine;

namespace Ironwake.Utils;

/// <summary>
/// The developers' log, with a switch for each of the <see cref="Tags"/>. Only builds with ENABLE_LOGS contain the
/// calls; elsewhere not even their arguments are worked out.
/// </summary>
public static class Logging
{
    private const string BuildSwitch = "ENABLE_LOGS";

    /// <summary>Logs every tag, whatever its switch says.</summary>
    private const bool LOG_ALL = false;

    private const LoggingLevel LOG_LEVEL = LoggingLevel.Normal;

    private static readonly Lazy<IReadOnlyDictionary<string, bool>> Activeness = new(FindActiveness);

    public static IReadOnlyDictionary<string, bool> TagsToActiveness => Activeness.Value;

    [Conditional(BuildSwitch)]
    public static void LogMethod(
        string tag, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Normal, tag, null, member, file, line);

    [Conditional(BuildSwitch)]
    public static void Log(
        string tag, object? message, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Normal, tag, message, member, file, line);

    [Conditional(BuildSwitch)]
    public static void VerboseMethod(
        string tag, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Verbose, tag, null, member, file, line);

    [Conditional(BuildSwitch)]
    public static void Verbose(
        string tag, string message, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Verbose, tag, message, member, file, line);

    [Conditional(BuildSwitch)]
    public static void Warn(
        string tag, string message, [CallerMemberName] string member = "", [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LoggingLevel.Warning, tag, message, member, file, line);

    private static void Write(LoggingLevel level, string tag, object? message, string member, string file, int line)
    {
        if (level > LOG_LEVEL || !(LOG_ALL || TagsToActiveness.GetValueOrDefault(tag)))
            return;

        string fileName = file[(file.AsSpan().LastIndexOfAny('\\', '/') + 1)..];
        string text = $"{GameHost.Current.TimeProvider.GetLocalNow():hh':'mm':'ss.fff} - {tag}:  {fileName}:{member}[{line}]: {message}";
        if (level == LoggingLevel.Warning)
            Engine.Log.Warning(text);
        else
            Engine.Log.Information(text);
    }

    private static Dictionary<string, bool> FindActiveness() => typeof(Tags)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(static field => (string)field.GetRawConstantValue()!)
        .ToDictionary(static tag => tag, static tag => tag is Tags.ALWAYS or Tags.GENERIC);
}

/// <summary>How much a line of the tagged log matters; greater ones matter less.</summary>
public enum LoggingLevel
{
    Warning = 0,
    Normal = 1,
    Verbose = 2,
}

/// <summary>
/// The areas of the game that <see cref="Logging"/> can switch on one by one. Logs are searched for these texts, so
/// even the misspelt ones stay.
/// </summary>
public static class Tags
{
    public const string AIRCRAFT = "Aircraft";
    public const string FIGHTER = "Figher";
    public const string SHIPS = "Ships";
    public const string BUILDABLE = "Buildable";
    public const string BUILDING = "Building";
    public const string DEFENSIVE_TURRET = "DefensiveTurret";
    public const string FACTORY = "Factory";
    public const string SPAWN_DECIDER = "SpawnDecider";
    public const string ACCURACY_ADJUSTERS = "AccuraryAdjusters";
    public const string ANGLE_CALCULATORS = "AngleCalculators";
    public const string BARREL_CONTROLLER = "BarrelController";
    public const string BARREL_WRAPPER = "BarrelWrapper";
    public const string BEAM = "Beam";
    public const string CLOSEST_POSITION_FINDER = "ClosestPositionFinder";
    public const string FIRE_INTERVAL_MANAGER = "FireIntervalManager";
    public const string LASER = "Laser";
    public const string MISSILE = "MissileController";
    public const string PROJECTILE_SPAWNER = "ProjectileSpawner";
    public const string SMART_MISSILE = "SmartMissileController";
    public const string SHELLS = "Shells";
    public const string COMPOSITE_TARGET_TRACKER = "CompositeTargetTracker";
    public const string GLOBAL_TARGET_FINDER = "GlobalTargetFinder";
    public const string RANKED_TARGET_TRACKER = "RankedTargetTracker";
    public const string TARGET = "Target";
    public const string TARGET_DETECTOR = "TargetDetector";
    public const string MANUAL_TARGET_DETECTOR = "ManualProximityTargetDetector";
    public const string TARGET_FINDER = "TargetFinder";
    public const string TARGET_FILTER = "TargetFilter";
    public const string TARGET_PROCESSORS = "TargetProcessors";
    public const string TARGET_PROVIDERS = "TargetProviders";
    public const string TARGET_RANGE_HELPER = "TargetRangeHelpers";
    public const string TARGET_TRACKER = "TargetTracker";
    public const string USER_CHOSEN_TARGET = "UserChosenTarget";
    public const string HELP_LABELS = "HelpLabels";
    public const string LOADOUT_SCREEN = "LoadoutScreen";
    public const string LOCALISATION = "Loc";
    public const string MASKS = "Masks";
    public const string PREFAB_KEY_HELPER = "StaticPrefabKeyHelper";
    public const string PROGRESS_BARS = "ProgressBars";
    public const string SKIRMISH_SCREEN = "SkirmishScreen";
    public const string SLIDING_PANEL = "SlidingPanel";
    public const string TUTORIAL_EXPLANATION_PANEL = "TutoraliExplanationPanel";
    public const string TUTORIAL_STEP = "TutorialStep";
    public const string UI_MANAGER = "UIManager";
    public const string UI = "UI";
    public const string AI = "AI";
    public const string AI_BUILD_ORDERS = "AIBuildOrders";
    public const string AI_TASKS = "Tasks";
    public const string DRONE_CONSUMER_FOCUS_MANAGER = "DroneConsumerFocusManager";
    public const string BUILD_PROGRESS = "BuildProgress";
    public const string DRONE_FEEDBACK = "DroneFeedback";
    public const string DRONE_MANAGER = "DroneManager";
    public const string DRONE_CONSUMER_PROVIDER = "DroneConsumerProvider";
    public const string MOVEMENT = "Movement";
    public const string ROTATION_HELPER = "RotationHelper";
    public const string ROTATION_MOVEMENT_CONTROLLER = "RotationMovementController";
    public const string SHIP_MOVEMENT_DECIDER = "ShipMovementDecider";
    public const string CAMERA = "Camera";
    public const string CAMERA_CALCULATOR = "CameraCalculator";
    public const string CAMERA_FOCUSER = "CameraFocuser";
    public const string CAMERA_NAVIGATION_WHEEL_CALCULATOR = "CameraNavigationWheelCalculator";
    public const string CAMERA_TARGET_PROVIDER = "CameraTargetProvider";
    public const string DIRECTIONAL_ZOOM = "DirectionalZoom";
    public const string PINCH = "Pinch";
    public const string SCROLL_WHEEL_NAVIGATION = "ScrollWheelNavigation";
    public const string SWIPE_NAVIGATION = "SwipeNavigation";
    public const string CRUISER = "Cruiser";
    public const string SLOTS = "Slots";
    public const string UNIT_MONITOR = "UnitMonitor";
    public const string UNIT_TARGETS = "UnitTargets";
    public const string CLOUDS = "Clouds";
    public const string DEATHS = "Deaths";
    public const string EXPLOSIONS = "Explosions";
    public const string PREFAB_CACHE_FACTORY = "PrefabCacheFactory";
    public const string SCENE_NAVIGATION = "SceneNavigation";
    public const string SCREENS_SCENE_GOD = "ScreensSceneGod";
    public const string MULTIPLAY_SCREENS_SCENE_GOD = "MultiplayScreensSceneGod";
    public const string ALWAYS = "Always";
    public const string BOOST = "Boost";
    public const string BATTLE_SCENE = "BattleScene";
    public const string HOTKEYS = "Hotkeys";
    public const string GENERIC = "Generic";
    public const string LIFETIME_EVENTS = "LifetimeEvents";
    public const string LOCAL_BOOSTER = "LocalBooster";
    public const string MODELS = "Model";
    public const string POOLS = "Pools";
    public const string PREDICTORS = "TargetPositionPredictors";
    public const string PREFAB_FACTORY = "PrefabFactory";
    public const string PYRAMID = "Pyramid";
    public const string REPAIR_MANAGER = "RepairManager";
    public const string SOUND = "Sound";
    public const string TIME = "Time";
}
