using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI;

/// <summary>Stands a captain on its object.</summary>
/// <param name="captain">Nothing for the player's own.</param>
/// <param name="mood">A trigger of the captain's animator, which is pulled again and again; nothing for standing at ease.</param>
public sealed class CaptainFigure(CaptainExoKey? captain, string? mood = null) : SceneComponent
{
    private const float MoodPeriodInS = 4.5f;

    private SceneObject? _figure;
    private float _nextMoodAt;

    protected override void OnFrame()
    {
        // The player may have chosen another since, or the cloud have brought one.
        CaptainExoKey key = captain ?? DataProvider.GameModel.PlayerLoadout.CurrentCaptain;
        if (_figure?.Name != key.PrefabName)
            Stand(key);

        float now = GameHost.Current.Clock.RealTime;
        if (mood is null || now < _nextMoodAt)
            return;

        _nextMoodAt = now + MoodPeriodInS;
        _figure!.GetRequiredComponent<Animator>().SetTrigger(mood);
    }

    private void Stand(CaptainExoKey key)
    {
        _figure?.Destroy();
        _figure = PrefabFactory.Copy(PrefabFactory.GetCaptainExo(key)).SceneObject;
        SceneObject.AddChild(_figure);
    }
}
