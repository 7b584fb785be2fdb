using Ironwake.Effects;

namespace Ironwake.Scenes.Test.Cruisers;

/// <summary>Lets every cruiser's end in the scene happen at once.</summary>
internal sealed class AllCruiserDeathsTestGod : SceneComponent
{
    protected override void OnFirstFrame()
    {
        foreach (CruiserDeathExplosion death in SceneObject.Scene!.FindAll<CruiserDeathExplosion>(includeInactive: true))
            death.Initialise().Activate(death.Transform.Position);
    }
}
