namespace Ironwake.Scenes.Test.Tactical;

/// <summary>The fog as its owner sees it, and as the enemy does.</summary>
internal sealed class FogOfWarTestGod : SceneComponent
{
    public required FogOfWar Fog { get; init; }

    public FogStrength InitialFogStrength { get; init; }

    public void Strong() => InitialiseFog(FogStrength.Strong);

    public void Weak() => InitialiseFog(FogStrength.Weak);

    protected override void OnFirstFrame() => InitialiseFog(InitialFogStrength);

    private void InitialiseFog(FogStrength fogStrength)
    {
        Fog.Initialise(fogStrength);
        Fog.IsVisible = true;
    }
}
