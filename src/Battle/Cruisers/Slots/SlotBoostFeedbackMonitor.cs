using Ironwake.Buildables.Buildings;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Cruisers.Slots;

/// <summary>Keeps a slot's feedback in step with its building and its boosters.</summary>
public sealed class SlotBoostFeedbackMonitor
{
    private readonly Slot _parentSlot;
    private readonly BoostFeedback _boostFeedback;

    public SlotBoostFeedbackMonitor(Slot parentSlot, BoostFeedback boostFeedback)
    {
        _parentSlot = parentSlot;
        _boostFeedback = boostFeedback;
        _parentSlot.Building.ValueChanged += (_, _) => UpdateFeedback();
        _parentSlot.BoostProviders.CollectionChanged += (_, _) => UpdateFeedback();
    }

    private void UpdateFeedback() =>
        _boostFeedback.State = BoostStateFinder.FindState(_parentSlot.BoostProviders.Count, _parentSlot.Building.Value);
}

/// <summary>How many boosters the player sees at work on a slot.</summary>
public enum BoostState
{
    Off = 0,
    Single = 1,
    Double = 2,
}

/// <summary>A booster shows only where it has something to boost.</summary>
public static class BoostStateFinder
{
    public static BoostState FindState(int numOfLocalBoosters, IBuilding? building)
    {
        if (building is not { IsBoostable: true })
            return BoostState.Off;

        return numOfLocalBoosters switch
        {
            0 => BoostState.Off,
            1 => BoostState.Single,
            _ => BoostState.Double,
        };
    }
}

/// <summary>Shows how a slot is boosted: with one effect for a single booster and another for more.</summary>
public sealed class BoostFeedback
{
    private readonly IStageObject _singleBoostEffect;
    private readonly IStageObject _doubleBoostEffect;

    public BoostFeedback(IStageObject singleBoostEffect, IStageObject doubleBoostEffect)
    {
        _singleBoostEffect = singleBoostEffect;
        _doubleBoostEffect = doubleBoostEffect;
        State = BoostState.Off;
    }

    public BoostState State
    {
        get;
        set
        {
            field = value;
            _singleBoostEffect.IsVisible = value == BoostState.Single;
            _doubleBoostEffect.IsVisible = value == BoostState.Double;
        }
    }
}
