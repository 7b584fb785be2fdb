/*
 * Shows one message at a time by scaling its object up from nothing, and books the hiding at once.
 * The _isShowing flag turns other messages away until Hide clears it.
 */
using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;

namespace Ironwake.UI;

/// <summary>Pops up a short message and hides it again. What comes meanwhile is dropped.</summary>
public sealed class ErrorMessageHandler : SceneComponent
{
    private const float POP_TIME_IN_S = 0.3f;
    private const float SHOW_TIME_IN_S = 3;

    private Tween? _pop;
    private bool _isShowing;

    public required Label Message { get; init; }

    public void ShowMessage(string message)
    {
        if (_isShowing)
            return;

        _isShowing = true;
        Message.Text = message;
        Pop(Vector2.One);
        // Real time, so that the message also goes away while game time stands still.
        CallAfter(SHOW_TIME_IN_S, Hide, TimeBase.Real);
    }

    protected override void OnCreated() => Transform.LocalScale = Vector3.Zero;

    private void Hide()
    {
        _isShowing = false;
        Pop(Vector2.Zero);
    }

    private void Pop(Vector2 scale)
    {
        // A new message can come while the last one still shrinks, and two tweens mustn't pull at
        // one scale.
        _pop?.Cancel();
        _pop = Tween.Scale(SceneObject, scale, POP_TIME_IN_S).InRealTime();
    }
}
