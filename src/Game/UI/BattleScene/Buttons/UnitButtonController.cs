using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.UI.Common.BuildableDetails;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Sets the factory whose menu is open to a unit, and shows how far that has come.</summary>
public sealed class UnitButtonController : BuildableButtonController
{
    private IBuildableWrapper<IUnit> _unitWrapper = null!;
    private UnitClickHandler _clickHandler = null!;
    private UnitBuildProgressTrigger _unitBuildProgress = null!;

    public required BuildProgressFeedbackWrapper Progress { get; init; }

    public IFactory? CurrentFactory
    {
        get;
        private set
        {
            field?.CompletedBuildable -= OnPotentialMatchChange;
            field = value;
            field?.CompletedBuildable += OnPotentialMatchChange;
            _unitBuildProgress.Factory = value;
        }
    }

    public override bool IsMatch => base.IsMatch && CurrentFactory is { BuildableState: BuildableState.Completed };

    public void Initialise(BattleHudArgs args, IBuildableWrapper<IUnit> unit, UnitClickHandler clickHandler)
    {
        _unitWrapper = unit;
        _clickHandler = clickHandler;
        _unitBuildProgress = new UnitBuildProgressTrigger(new UnitBuildProgress(unit.Buildable.KeyName, Progress.CreateFeedback()));
        Initialise(args, unit.Buildable, PlayerVariants.IndexOf(unit.Buildable));
    }

    public override void OnPresenting(object? activationParameter)
    {
        CurrentFactory = activationParameter as IFactory;
        UpdateEnabled();
        base.OnPresenting(activationParameter);
    }

    public override void OnDismissing()
    {
        base.OnDismissing();
        CurrentFactory = null;
    }

    protected override void HandleClick() => _clickHandler.HandleClick(IsMatch, _unitWrapper, CurrentFactory!);

    protected override void HandleHover() => UIManager.PeekUnitDetails(_unitWrapper.Buildable);
}
