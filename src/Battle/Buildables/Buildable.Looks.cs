using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Engine.Sound;
using Ironwake.UI.Sound;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Factories;

namespace Ironwake.Buildables;

// What the player sees and hears of it.
public abstract partial class Buildable<TActivationArgs>
{
    private IReadOnlyList<SpriteRenderer>? _inGameRenderers;

    /// <summary>The picture for screens, if it isn't the silhouette that fills up under construction.</summary>
    public Sprite? UiFriendlySprite { get; set; }

    public SoundClip? DeathSound { get; set; }

    /// <summary>The shapes that say how big it is. Without any it is as big as its silhouette.</summary>
    public Shape[] SizeShapes { get; set; } = [];

    /// <summary>Leaves its own sprite out of all that is shown, hidden and tinted.</summary>
    public bool IgnorePrimaryRenderer { get; init; }

    /// <summary>Objects whose sprites belong to the finished thing, like its own.</summary>
    public IReadOnlyList<SceneObject> AdditionalRenderers { get; set; } = [];

    public Sprite? Sprite => UiFriendlySprite ?? _buildableProgress.FillableImage.Sprite;

    public override Vector2 Size
    {
        get
        {
            if (SizeShapes.Length == 0)
                return _buildableProgress.FillableImage.Sprite?.Size ?? Vector2.Zero;

            Rect bounds = SizeShapes[0].Bounds;
            for (int i = 1; i < SizeShapes.Length; i++)
                bounds = bounds.Union(SizeShapes[i].Bounds);
            return bounds.Size;
        }
    }

    public override Colour Color
    {
        set
        {
            foreach (SpriteRenderer renderer in InGameRenderers)
            {
                // Lamps keep their own colour.
                if (renderer.Blend != BlendMode.Additive)
                    renderer.Tint = value;
            }

            _buildableProgress.Tint = value;
        }
    }

    protected IReadOnlyList<SpriteRenderer> InGameRenderers => _inGameRenderers ??= GetInGameRenderers();

    /// <summary>Makes the sprites of one more object belong to the finished thing.</summary>
    public void AddAdditionalRenderer(SceneObject holder)
    {
        if (AdditionalRenderers.Contains(holder))
            return;

        AdditionalRenderers = [.. AdditionalRenderers, holder];
        _inGameRenderers = null;
    }

    protected override IReadOnlyList<SpriteRenderer> GetInGameRenderers()
    {
        List<SpriteRenderer> renderers = [];
        if (!IgnorePrimaryRenderer && GetComponent<SpriteRenderer>() is { } renderer)
            renderers.Add(renderer);

        foreach (SceneObject additional in AdditionalRenderers)
            additional.GetComponentsInChildren(renderers, includeInactive: true);
        return renderers;
    }

    /// <summary>Shows the finished thing; under construction only its progress is seen.</summary>
    protected void EnableRenderers(bool areEnabled)
    {
        foreach (SpriteRenderer renderer in InGameRenderers)
            renderer.IsEnabled = areEnabled;
    }

    /// <summary>Shows the empty outline that the drones fill, or takes it away.</summary>
    protected void ShowProgressBar(bool isShown)
    {
        if (isShown)
            _buildableProgress.Show();
        else
            _buildableProgress.Hide();
    }

    protected void PlayCompletedSound()
    {
        if (PrioritisedSoundKeys.Completed.CompletedSoundToKey(Settings.CompletedSound) is { } sound)
            CruiserSpecificFactories.BuildableEffectsSoundPlayer.PlaySound(sound);
    }

    protected void PlayDeathSound()
    {
        if (DeathSound is not null)
            SoundPlayer.PlaySound(DeathSound, Position);
    }

    /// <summary>Counts an enemy's loss for the player.</summary>
    protected virtual void ReportLoss(int workInDroneS) =>
        FactoryProvider.Statistics?.AddDeadBuildable(TargetType, workInDroneS);
}
