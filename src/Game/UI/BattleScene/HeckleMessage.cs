using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.BattleScene;

/// <summary>A captain's speech bubble. It pops in, stays for a time of the game and shrinks away; a tap ends it early.</summary>
public sealed class HeckleMessage : SceneComponent, IPointerClick
{
    /// <summary>How much larger than it is laid out the bubble is shown.</summary>
    public const float ShownScale = 1.5f;

    private const float PopTimeInS = 0.2f;

    private Tween? _pop;
    private DelayedCall? _pendingHide;

    public event EventHandler? ManuallyDismissed;

    public required Label Message { get; init; }

    /// <summary>How long a taunt stays, in seconds.</summary>
    public float HideTime { get; init; } = 5;

    public void Initialise()
    {
        Transform.LocalScale = Vector3.Zero;
        SceneObject.IsActive = false;
    }

    /// <summary>Shows a taunt of the catalogue.</summary>
    public void Show(int heckleIndex)
    {
        if (heckleIndex >= 0 && heckleIndex < StaticData.Heckles.Count)
            ShowText(LocTableCache.HecklesTable.GetString(StaticData.Heckles[heckleIndex].StringKeyBase), HideTime);
        else
            Log.Warning($"Invalid heckle index: {heckleIndex}");
    }

    public void ShowText(string? text, float durationInS)
    {
        if (string.IsNullOrEmpty(text))
        {
            Log.Warning("Cannot show empty dialogue text");
            return;
        }

        Message.Text = text;
        SceneObject.IsActive = true;
        Transform.LocalScale = Vector3.Zero;
        Pop(ShownScale);
        _pendingHide = CallAfter(durationInS, Hide);
    }

    public void Hide() => Pop(0).Then(() => SceneObject.IsActive = false);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (_pendingHide is null)
            return;

        // The next line may take its place.
        GameHost.Current.Pointer.IgnoreRestOfDoubleClick();

        // First, for whoever listens may show the next line at once.
        Hide();
        ManuallyDismissed?.Invoke(this, EventArgs.Empty);
    }

    private Tween Pop(float scale)
    {
        _pendingHide?.Cancel();
        _pendingHide = null;
        _pop?.Cancel();
        return _pop = Tween.Scale(SceneObject, new Vector2(scale), PopTimeInS).InRealTime();
    }
}

/// <summary>Hides its object for the whole battle if the player has switched heckles off.</summary>
public sealed class HeckleVisibilityController : SceneComponent
{
    protected override void OnFirstFrame() => SceneObject.IsActive = DataProvider.SettingsManager.HecklesAllowed;
}
