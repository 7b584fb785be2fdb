using Ironwake.Buildables.Buildings.Turrets.BarrelControllers;
using Ironwake.Engine.Drawing;
using Ironwake.Targets.TargetFinders;

namespace Ironwake.Scenes.Test;

// The steps of which most set-ups consist.
internal abstract partial class TestGodBase
{
    private BuildableInitialisationArgs? _left;
    private BuildableInitialisationArgs? _right;

    /// <summary>The blues, who face right. Their stand-in cruiser is the enemy of <see cref="Right"/>'s.</summary>
    protected BuildableInitialisationArgs Left => _left ?? CreateSides().Left;

    /// <summary>The reds, who face left.</summary>
    protected BuildableInitialisationArgs Right => _right ?? CreateSides().Right;

    protected Camera MainCamera => All<Camera>().First(camera => camera.SceneObject.Tag == Camera.MainTag);

    /// <summary>Everything of a kind in the scene, also what sleeps or is destroyed and hidden.</summary>
    public List<T> All<T>() where T : class => SceneObject.Scene!.FindAll<T>(includeInactive: true);

    /// <summary>The first of <see cref="All{T}"/>.</summary>
    public T Find<T>() where T : class => SceneObject.Scene!.Find<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The scene holds no {typeof(T).Name}.");

    /// <summary>Initialises a buildable with stand-in cruisers of its own, and starts its construction.</summary>
    protected T Begin<T>(T buildable, Faction faction = Faction.Blues, Direction direction = Direction.Right)
        where T : IBuildable =>
        Begin(buildable, new BuildableInitialisationArgs(Helper, faction, parentCruiserDirection: direction));

    /// <summary>Initialises a buildable for a side and starts its construction. The side's enemy learns of it.</summary>
    protected T Begin<T>(T buildable, BuildableInitialisationArgs side) where T : IBuildable
    {
        Helper.Begin(buildable, side);
        return buildable;
    }

    /// <summary>Makes a barrel that belongs to no turret aim and fire at a target, which is all that it can hit.</summary>
    protected Task AimAt(BarrelController barrel, ITarget target)
    {
        barrel.StaticInitialise();
        barrel.Target = target;
        return barrel.InitialiseAsync(Helper.CreateBarrelControllerArgs(
            barrel, UpdaterProvider.BarrelControllerUpdater, new ExactMatchTargetFilter { Target = target }));
    }

    /// <summary>Does something again and again in game time, until the routine is stopped.</summary>
    /// <param name="firstAfter">The first wait; as long as the others if left out.</param>
    protected Routine Every(float seconds, Action action, float? firstAfter = null) =>
        this.Repeat(action, firstAfter ?? seconds, seconds);

    private (BuildableInitialisationArgs Left, BuildableInitialisationArgs Right) CreateSides() =>
        (_left, _right) = Helper.CreateSides();
}
