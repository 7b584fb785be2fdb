using Ironwake.Buildables;
using Ironwake.Engine.Interface;
using Ironwake.Utils;

namespace Ironwake.UI.BattleScene.ProgressBars;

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
