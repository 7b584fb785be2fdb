using Ironwake.Buildables.Buildings.Turrets;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>A building or unit with the parts that all have, for its family's recipe to go on with.</summary>
/// <param name="Wrapper">The root, which the recipe returns.</param>
/// <param name="Body">The building or unit itself. It carries the shapes and the weapons.</param>
/// <param name="Base">Holds picture, parts and lights. Sprites below it are seen only when the thing is complete.</param>
/// <param name="Weapons">In the order of the row.</param>
public sealed record BuildableTree(
    SceneObject Wrapper, SceneObject Body, SceneObject Base, SpriteRenderer Picture, IReadOnlyList<BarrelWrapper> Weapons);
