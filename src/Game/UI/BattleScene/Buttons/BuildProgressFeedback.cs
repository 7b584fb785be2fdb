using Ironwake.Buildables;
using Ironwake.Buildables.Buildings.Factories;
using Ironwake.Buildables.Units;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>Sits on the image that fills up on a unit's build button.</summary>
/// <param name="pausedFeedback">What shows that the factory rests.</param>
/// <param name="unitImage">The picture of the unit, for which the rest mark takes the place.</param>
public sealed class BuildProgressFeedbackWrapper(SceneObject pausedFeedback, Image unitImage) : SceneComponent
{
    public BuildProgressFeedback CreateFeedback() =>
        new(SceneObject.GetRequiredComponent<Image>(), new StageObjectIW(pausedFeedback), unitImage);
}

/// <summary>Shows on a unit's build button how far its factory has come, and whether it rests.</summary>
public sealed class BuildProgressFeedback
{
    private readonly Image _buildProgressImage;
    private readonly IStageObject _pausedFeedback;
    private readonly Image _unitImage;

    public BuildProgressFeedback(Image buildProgressImage, IStageObject pausedFeedback, Image unitImage)
    {
        _buildProgressImage = buildProgressImage;
        _pausedFeedback = pausedFeedback;
        _unitImage = unitImage;
        HideBuildProgress();
    }

    private IBuildable? CurrentBuildable
    {
        get;
        set
        {
            if (field is not null)
            {
                field.BuildableProgress -= OnBuildableProgress;
                field.CompletedBuildable -= OnBuildableGone;
                field.Destroyed -= OnBuildableGone;
            }

            field = value;
            if (field is null)
                return;

            field.BuildableProgress += OnBuildableProgress;
            field.CompletedBuildable += OnBuildableGone;
            field.Destroyed += OnBuildableGone;
        }
    }

    private IFactory? CurrentFactory
    {
        get;
        set
        {
            if (field is not null)
                field.IsUnitPaused.ValueChanged -= OnPausedChanged;

            field = value;
            if (field is not null)
                field.IsUnitPaused.ValueChanged += OnPausedChanged;

            ShowWhetherPaused();
        }
    }

    public void ShowBuildProgress(IBuildable buildable, IFactory buildableFactory)
    {
        // A template makes no progress, and outlives the battle with all that listens to it.
        CurrentBuildable = buildable.IsInScene ? buildable : null;
        ShowBuildProgress(buildable.BuildProgress);
        CurrentFactory = buildableFactory;
        _buildProgressImage.SceneObject.IsActive = true;
    }

    /// <param name="buildProgress">From 0 to 1.</param>
    public void ShowBuildProgress(float buildProgress) => _buildProgressImage.FillAmount = buildProgress;

    public void HideBuildProgress()
    {
        CurrentBuildable = null;
        CurrentFactory = null;
        _buildProgressImage.SceneObject.IsActive = false;
    }

    private void ShowWhetherPaused()
    {
        bool isPaused = CurrentFactory?.IsUnitPaused.Value == true;
        _pausedFeedback.IsVisible = isPaused;
        _unitImage.Colour = isPaused ? Colour.Clear : Colour.Black;
    }

    private void OnBuildableProgress(object? sender, BuildProgressEventArgs e) => ShowBuildProgress(e.Buildable.BuildProgress);

    private void OnBuildableGone(object? sender, EventArgs e)
    {
        // The next factory to build this very object may be the enemy's.
        CurrentBuildable = null;
        ShowBuildProgress(0);
    }

    private void OnPausedChanged(object? sender, EventArgs e) => ShowWhetherPaused();
}

/// <summary>Lets a build button show progress only while its own unit is built.</summary>
/// <param name="unitName">The key name of the button's unit.</param>
public sealed class UnitBuildProgress(string unitName, BuildProgressFeedback buildProgressFeedback)
{
    public void ShowBuildProgressIfNecessary(IUnit? unit, IFactory factory)
    {
        if (unit?.KeyName == unitName)
            buildProgressFeedback.ShowBuildProgress(unit, factory);
        else
            buildProgressFeedback.HideBuildProgress();
    }
}

/// <summary>Follows what the factory whose menu is open builds.</summary>
public sealed class UnitBuildProgressTrigger(UnitBuildProgress unitBuildProgress)
{
    public IFactory? Factory
    {
        get;
        set
        {
            if (field is not null)
            {
                field.UnitStarted -= OnUnitStarted;
                field.NewUnitChosen -= OnUnitChosen;
                field.UnitUnderConstructionDestroyed -= OnUnitChosen;
            }

            field = value;
            if (field is null)
                return;

            unitBuildProgress.ShowBuildProgressIfNecessary(field.UnitUnderConstruction ?? field.UnitWrapper?.Buildable, field);
            field.UnitStarted += OnUnitStarted;
            field.NewUnitChosen += OnUnitChosen;
            field.UnitUnderConstructionDestroyed += OnUnitChosen;
        }
    }

    private void OnUnitStarted(object? sender, UnitStartedEventArgs e) =>
        unitBuildProgress.ShowBuildProgressIfNecessary(e.StartedUnit, Factory!);

    private void OnUnitChosen(object? sender, EventArgs e) =>
        unitBuildProgress.ShowBuildProgressIfNecessary(Factory!.UnitWrapper?.Buildable, Factory);
}
