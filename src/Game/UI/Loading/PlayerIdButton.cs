using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.Online;
using Ironwake.Utils.Localisation;

namespace Ironwake.UI.Loading;

/// <summary>Shows the player's online id as soon as there is one, and copies it at a click.</summary>
public sealed class PlayerIdButton : SceneComponent, IPointerClick
{
    private const float ConfirmationInS = 1.2f;

    private ISignIn? _signIn;

    public required Label IdText { get; init; }

    /// <summary>Confirms the copy.</summary>
    public required SceneObject IdHighlight { get; init; }

    private static string? PlayerId => OnlineServices.IsSignedIn ? OnlineServices.Current.SignIn.PlayerId : null;

    public void OnPointerClick(PointerEvent pointer) => CopyID();

    public void CopyID()
    {
        if (PlayerId is not { } id)
            return;

        GameHost.Current.Window.ClipboardText = id;
        IdHighlight.IsActive = true;
        CallAfter(ConfirmationInS, () => IdHighlight.IsActive = false, TimeBase.Real);
    }

    protected override void OnCreated() => IdHighlight.IsActive = false;

    protected override void OnEnabled()
    {
        _signIn = OnlineServices.Current.SignIn;
        _signIn.SignedIn += ShowId;
        ShowId();
    }

    // While the loading screen fades it is no longer laid out, and a new text would find no room.
    protected override void OnDisabled() => _signIn?.SignedIn -= ShowId;

    private void ShowId() =>
        IdText.Text = PlayerId is { } id ? string.Format(LocTableCache.CommonTable.GetString("Loading/PlayerId"), id) : "";
}
