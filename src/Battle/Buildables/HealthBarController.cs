using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;

namespace Ironwake.Buildables;

/// <summary>Shows a damagable's health above it, and which variant it is as long as it is damaged.</summary>
public sealed class HealthBarController(SpriteRenderer progressBarOutline, FillImage progressSoFar, SpriteRenderer variantIcon)
    : BaseProgressBarController(progressBarOutline, progressSoFar)
{
    private IDamagable? _damagable;
    private float _maxHealth;
    private bool _followDamagable;
    private Vector2 _offset;

    /// <summary>Keeps the bar at this distance, wherever its owner wants it.</summary>
    public Vector2? ManualOffset { get; init; }

    /// <summary>Where the bar is, measured from its owner in metres.</summary>
    public Vector2 Offset
    {
        get => _offset;
        set
        {
            _offset = value;
            UpdatePosition();
        }
    }

    public void Initialise(IDamagable damagable, bool followDamagable = false)
    {
        _damagable = damagable;
        _followDamagable = followDamagable;
        _maxHealth = damagable.MaxHealth;
        Offset = Transform.Position2D - damagable.StageObject.Transform.Position2D;
        damagable.HealthChanged += OnHealthChanged;
    }

    /// <summary>Takes in that the maximum has changed.</summary>
    public void OverrideHealth() => _maxHealth = _damagable?.MaxHealth ?? 0;

    /// <summary>Shows the picture of the owner's variant beside the bar, or none.</summary>
    public void ShowVariant(Sprite? sprite)
    {
        variantIcon.Sprite = sprite;
        variantIcon.IsEnabled = sprite is not null;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowVariant(null);
    }

    protected override void OnShow()
    {
        if (_damagable is null)
            return;

        if (_followDamagable)
            UpdatePosition();

        variantIcon.SceneObject.IsActive = _damagable.Health != _maxHealth;
    }

    private void UpdatePosition()
    {
        if (_damagable.Exists())
            Transform.Position2D = _damagable.StageObject.Transform.Position2D + (ManualOffset ?? _offset);
    }

    private void OnHealthChanged(object? sender, EventArgs e) => OnProgressChanged(_damagable!.Health / _maxHealth);
}
