using Ironwake.Buildables;
using Ironwake.Cruisers;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.Utils;

namespace Ironwake.UI.BattleScene;

/// <summary>A cruiser's health at the top of the screen, with a flash for each hit and a warning when little is left.</summary>
public sealed class CruiserHealthBarInitialiser : Highlightable
{
    /// <summary>Each is filled as far as there is health.</summary>
    public required IReadOnlyList<Image> Gauges { get; init; }

    public required Image LowHealthFeedback { get; init; }

    public required DamageTakenIndicator DamageTakenIndicator { get; init; }

    public IHighlightable Initialise(ICruiser cruiser, Colour colour)
    {
        foreach (Image gauge in Gauges)
        {
            gauge.Colour = colour;
            _ = new HealthDial<ICruiser>(gauge, new StaticFilter<ICruiser>(isMatch: true), DamageTakenIndicator) { Damagable = cruiser };
        }

        LowHealthFeedback.IsEnabled = false;
        HealthStateMonitor monitor = new(cruiser);
        monitor.HealthStateChanged += (_, _) => LowHealthFeedback.IsEnabled = monitor.HealthState == HealthState.SeverelyDamaged;
        return this;
    }
}

/// <summary>Fills an image as far as something has health. The image is hidden while there is nothing to show.</summary>
public sealed class HealthDial<T> where T : class, IDamagable
{
    private readonly Image _healthDialImage;
    private readonly IFilter<T> _visibilityFilter;
    private readonly DamageTakenIndicator? _damageTakenIndicator;
    private float _previousHealthProportion = 1;

    public HealthDial(Image healthDialImage, IFilter<T> visibilityFilter, DamageTakenIndicator? damageTakenIndicator = null)
    {
        _healthDialImage = healthDialImage;
        _visibilityFilter = visibilityFilter;
        _damageTakenIndicator = damageTakenIndicator;
        _healthDialImage.IsEnabled = false;
    }

    public T? Damagable
    {
        private get;
        set
        {
            field?.HealthChanged -= OnHealthChanged;
            field = value is not null && _visibilityFilter.IsMatch(value) ? value : null;
            _healthDialImage.IsEnabled = field is not null;
            if (field is null)
                return;

            field.HealthChanged += OnHealthChanged;
            Update(field);
        }
    }

    private void OnHealthChanged(object? sender, EventArgs e) => Update(Damagable!);

    private void Update(T damagable)
    {
        float proportion = damagable.Health / damagable.MaxHealth;
        _healthDialImage.FillAmount = proportion;
        if (proportion < _previousHealthProportion)
            _damageTakenIndicator?.UpdateDamageTakenIndicator();

        _previousHealthProportion = proportion;
    }
}

/// <summary>Flashes when a cruiser is hit. Further hits neither lengthen nor repeat a flash.</summary>
public sealed class DamageTakenIndicator : SceneComponent
{
    private const float FlashTimeInS = 0.5f;

    /// <summary>The flash; inactive at first.</summary>
    public required SceneObject ImageObject { get; init; }

    public void UpdateDamageTakenIndicator()
    {
        if (ImageObject.IsActive)
            return;

        ImageObject.IsActive = true;
        CallAfter(FlashTimeInS, HideDamageTaken);
    }

    private void HideDamageTaken() => ImageObject.IsActive = false;
}
