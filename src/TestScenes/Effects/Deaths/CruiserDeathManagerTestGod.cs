namespace Ironwake.Scenes.Test.Effects.Deaths;

/// <summary>Both cruisers are lost at once, and each is replaced by its wreck.</summary>
internal sealed class CruiserDeathManagerTestGod : TestGodBase
{
    public required Cruiser PlayerCruiser { get; init; }
    public required Cruiser AICruiser { get; init; }

    protected override void Setup(Helper helper)
    {
        helper.SetupCruisers(PlayerCruiser, AICruiser);
        _ = new CruiserDeathManager(PlayerCruiser, AICruiser);
        PlayerCruiser.Destroy();
        AICruiser.Destroy();
    }
}
