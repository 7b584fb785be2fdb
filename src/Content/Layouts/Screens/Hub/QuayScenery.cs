using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;
using Ironwake.UI;
using Ironwake.UI.ScreensScene.BattleHubScreen;
using Ironwake.Utils;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>What lies behind the hub: the captain on a pier at midnight, their rank below them, and their cruiser at anchor.</summary>
internal sealed class QuayScenery
{
    public QuayScenery(ScreenFrame frame)
    {
        Place place = frame.AddPlace(Skies.Midnight, new PlaceView { Horizon = 0.645f, Light = (-440, 384, 176) });
        frame.Scenery.SceneObject.AddComponent(new PlayerHullPicture(place.AddHull(null, x: -530, length: 480, isArmed: true)));
        frame.AddPier();
        SceneObject stand = frame.AddCaptainStand("Captain", x: 220, height: 580);
        Captain = frame.Attach(new HubCaptain { CameraOfCharacter = stand.Parent!, ContainerCaptain = stand });

        // It begins the action row, and makes the tabs begin below the cards.
        Ranker = AddRankPlate(frame.Actions.AddRect("UnderCaptain").Sized(frame.Actions.Width - HubLayout.PanelWidth - Theme.Gap, Theme.ButtonHeight));
    }

    public HubCaptain Captain { get; }

    public DestructionRanker Ranker { get; }

    /// <summary>Badge and name of the player's rank, at the left end of their room.</summary>
    public static DestructionRanker AddRankPlate(RectTransform room)
    {
        RectTransform plates = room.AddRect("Ranker").Stretch().Arriving(from: Vector2.Zero);
        return plates.SceneObject.AddComponent(new DestructionRanker
        {
            DestructionRanks = [.. Enumerable.Range(0, Constants.RANK_COUNT).Select(AddPlate)],
        });

        SceneObject AddPlate(int rank)
        {
            Image plate = plates.AddPanel($"Rank{rank}").Tinted(Theme.Silhouette).AsRow(Theme.Gap, new Edges(Theme.Gap, Theme.CardPadding, 0, 0))
                .Fitted().Sized(0, Theme.ButtonHeight).Pin(Anchor.Left).Hidden();
            plate.AddImage("RankImage", GameHost.Current.Assets.Load<Sprite>(DestructionRanker.GetBadgeAddress(rank)))
                .Sized(Theme.ListRowHeight, Theme.ListRowHeight);
            plate.AddText("RankNameText", TextKey.Common($"Rank{rank}"), Theme.Heading);
            return plate.SceneObject;
        }
    }
}
