namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>A cruiser is destroyed as soon as it is ready.</summary>
internal class CruiserDeathTestGod : TestGodBase
{
    public required Cruiser Cruiser { get; init; }

    protected override void Setup(Helper helper)
    {
        helper.SetupCruiser(Cruiser);
        DestroyCruiser(helper, Cruiser);
    }

    protected virtual void DestroyCruiser(Helper helper, Cruiser cruiser) => cruiser.Destroy();
}
