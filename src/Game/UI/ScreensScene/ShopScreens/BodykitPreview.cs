using Ironwake.Cruisers;
using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.UI.Sound.Players;

namespace Ironwake.UI.ScreensScene.ShopScreens;

/// <summary>A body kit on its hull from edge to edge, under a sky that is another one each time.</summary>
public sealed class BodykitPreview : SceneComponent
{
    public required IHullPicture Hull { get; init; }

    public required Label Title { get; init; }

    public required CanvasGroupButton CloseButton { get; init; }

    public required Animator SkyAnimator { get; init; }

    public required Animator SeaAnimator { get; init; }

    public void Initialise(SingleSoundPlayer soundPlayer) => CloseButton.Initialise(soundPlayer, Close);

    public void Show(HullKey? hull, Bodykit bodykit, string name)
    {
        Hull.Show(hull, bodykit);
        Title.Text = name;
    }

    public void Open()
    {
        SceneObject.IsActive = true;
        SkyAnimator.NormalisedTime = SeaAnimator.NormalisedTime = Random.Shared.NextSingle();
    }

    public void Close() => SceneObject.IsActive = false;

    protected override void OnCreated() => SceneObject.AddComponent(new EscapeHandler(Close, EscapeRank.Dialog));
}
