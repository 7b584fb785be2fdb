using Ironwake.Cruisers;
using Ironwake.Data;
using Ironwake.Engine;
using Ironwake.UI.BattleScene;
using Ironwake.Utils;

namespace Ironwake.Scenes.BattleScene;

/// <summary>Lets an enemy captain without radio lines taunt the player: now and then, and once when nearly sunk.</summary>
public sealed class NPCHeckleManager(HeckleMessage bubble, HeckleConfig config, ICruiser aiCruiser) : SceneComponent
{
    private int _hecklesShown;
    private int _currentHeckleIndex;
    private float _nextHeckleTime;
    private bool _hasTriggeredHealthThreshold;

    private static float Now => GameHost.Current.Clock.Time;

    private bool MayHeckle => config.EnableHeckles && _hecklesShown < config.MaxHeckles;

    private bool IsNearlySunk => aiCruiser.Health / aiCruiser.MaxHealth <= config.HeckleOnHealthThreshold;

    protected override void OnCreated() =>
        _nextHeckleTime = Now + RandomGenerator.Range(config.MinTimeBeforeFirstHeckle, config.MaxTimeBeforeFirstHeckle);

    protected override void OnFrame()
    {
        if (MayHeckle && Now >= _nextHeckleTime)
        {
            ShowHeckle();
            _nextHeckleTime = Now + config.MinTimeBetweenHeckles;
        }

        if (MayHeckle && config.EnableHealthThresholdHeckle && !_hasTriggeredHealthThreshold && IsNearlySunk)
        {
            ShowHeckle();
            _hasTriggeredHealthThreshold = true;
        }

        IsResting = !MayHeckle;
    }

    private void ShowHeckle()
    {
        bubble.Show(config.GetNextHeckleIndex(ref _currentHeckleIndex));
        _hecklesShown++;
    }
}
