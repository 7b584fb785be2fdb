using Ironwake.Content.Recipes.Hulls;
using Ironwake.Cruisers.Slots;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>Swaps every slot of the scene for a fresh one of its type, with the same role, order and pose.</summary>
internal sealed class SlotReplacer : SceneComponent
{
    /// <summary>The slots that were there before.</summary>
    public IReadOnlyList<Slot> Replaced { get; private set; } = [];

    public List<Slot> Slots => SceneObject.Scene!.FindAll<Slot>();

    protected override void OnCreated()
    {
        Replaced = Slots;
        foreach (Slot old in Replaced)
        {
            SlotSettings settings = new() { Type = old.Type, Affinity = old.BuildingFunctionAffinity, Index = old.Index };
            SceneObject fresh = SlotRecipe.Build(settings, Vector2.Zero);
            old.SceneObject.Parent!.AddChild(fresh);
            fresh.Transform.Position = old.Transform.Position;
            fresh.Transform.Rotation = old.Transform.Rotation;
            old.SceneObject.DestroyNow();
        }
    }
}
