using Ironwake.Cruisers;
using Ironwake.Cruisers.Damage;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Tutorial.Highlighting;
using Ironwake.UI.Filters;

namespace Ironwake.UI.BattleScene.ProgressBars;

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
