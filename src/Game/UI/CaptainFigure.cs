using Ironwake.Data;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Utils.Fetchers;

namespace Ironwake.UI;

/// <summary>Stands a captain on its object whenever that is shown.</summary>
/// <param name="captain">Nothing for the player's own.</param>
/// <param name="mood">A trigger of the captain's animator, which is pulled again and again; nothing for standing at ease.</param>
public sealed class CaptainFigure(CaptainExoKey? captain, string? mood = null) : SceneComponent
{
    private const float MoodPeriodInS = 4.5f;

    private SceneObject? _figure;
    private float _nextMoodAt;

    // The player may have chosen another captain since. The old one stays until then, as the screen may fade out with it.
    protected override void OnEnabled()
    {
        _figure?.Destroy();
        _figure = null;
    }

    protected override void OnFrame()
    {
        _figure ??= Stand();
        float now = GameHost.Current.Clock.RealTime;
        if (mood is null || now < _nextMoodAt)
            return;

        _nextMoodAt = now + MoodPeriodInS;
        _figure.GetRequiredComponent<Animator>().SetTrigger(mood);
    }

    private SceneObject Stand()
    {
        SceneObject figure = PrefabFactory.Copy(PrefabFactory.GetCaptainExo(captain ?? DataProvider.GameModel.PlayerLoadout.CurrentCaptain)).SceneObject;
        SceneObject.AddChild(figure);
        return figure;
    }
}
