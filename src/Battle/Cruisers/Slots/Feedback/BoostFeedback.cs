using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.Cruisers.Slots.Feedback;

/// <summary>One effect for a single booster and another for more.</summary>
public sealed class BoostFeedback : IBoostFeedback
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
