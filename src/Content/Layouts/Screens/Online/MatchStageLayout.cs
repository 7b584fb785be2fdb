using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PvP;
using Ironwake.UI;

namespace Ironwake.Content.Layouts.Screens.Online;

/// <summary>The place of both matchmaking screens: two cruisers in the arena with a plate over each, and the captain on the pier.</summary>
internal sealed class MatchStageLayout
{
    public const string Texts = "UI/Matchmaking/";

    private const float PlateWidth = 720;
    private const float PlateHeight = 160;
    private const float PictureSize = 112;
    private const float HullLength = 520;
    private const float BarWidth = 8;

    public MatchStageLayout(ScreenFrame frame)
    {
        Place place = frame.AddPlace(Skies.Midday, new PlaceView { Horizon = 0.68f, Light = (20, 540, 220) });
        frame.AddPier();

        Image strip = frame.HeaderRight.AddPanel("ArenaStrip").AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0)).Fitted().Sized(0, Theme.SmallButtonHeight);
        strip.AddIcon("Flag");
        Label arenaName = strip.AddText("ArenaName", Theme.Value with { Wraps = false });
        RectTransform signal = frame.HeaderRight.AddPanel("Signal").Sized(Theme.SmallButtonHeight, Theme.SmallButtonHeight).RectTransform;

        Plates = frame.Content.AddRect("Plates").Stretch().Arriving();
        Plates.AddText("Versus", $"{Texts}Versus", Theme.HeroNumber.Centred()).Sized(2 * PlateHeight, PlateHeight).Pin(Anchor.Top);
        Stage = frame.Attach(new MatchStage
        {
            Scenery = place,
            ArenaName = arenaName,
            ContainerCaptain = frame.AddCaptainStand("Captain", x: 200, height: 500),
            Left = AddPlate(Plates, "LeftPlayer", Anchor.TopLeft, place.AddHull(null, x: -300, HullLength, isArmed: true)),
            Right = AddPlate(Plates, "RightPlayer", Anchor.TopRight, place.AddHull(null, x: 560, HullLength, facesLeft: true, isArmed: true)),
            QualityMarks = [.. Enum.GetValues<ConnectionQuality>().Select(quality => AddQualityMark(signal, quality))],
        });
    }

    public MatchStage Stage { get; }

    /// <summary>Both players' plates.</summary>
    public RectTransform Plates { get; }

    /// <summary>A line with a turning propeller that says what is being waited for.</summary>
    public static Label AddStatus(SceneComponent parent, string id, out SceneObject strip)
    {
        Image panel = parent.AddPanel(id).AsRow(Theme.Gap, new Edges(Theme.CardPadding, 0)).Fitted().Sized(0, Theme.ButtonHeight).Arriving();
        panel.AddSpinner("Spinner", Theme.StatRowHeight);
        strip = panel.SceneObject;
        return panel.AddText("StatusText", Theme.Heading with { Wraps = false });
    }

    private static MatchPlayerPanel AddPlate(RectTransform plates, string id, Vector2 corner, IHullPicture hull)
    {
        Image plate = plates.AddPanel(id).Sized(PlateWidth, PlateHeight).Pin(corner);
        RectTransform unknown = plate.AddRect("Unknown").Stretch().AsRow(Theme.CardGap, Theme.CardPadding);
        unknown.AddCircle("Disc", PictureSize, Theme.Empty).AddIcon("Help", Theme.SmallButtonHeight);
        unknown.AddText("Text", $"{Texts}Unknown", Theme.ItemName.Minor());

        RectTransform known = plate.AddRect("Known").Stretch().AsRow(Theme.CardGap, Theme.CardPadding).Hidden().Arriving();
        Disc disc = new(known, "Cruiser", PictureSize);
        RectTransform words = known.AddColumn("Words", gap: 0).Growing();
        return plate.SceneObject.AddComponent(new MatchPlayerPanel
        {
            Unknown = unknown.SceneObject,
            Known = known.SceneObject,
            PlayerName = words.AddText("PlayerName", Theme.ItemName.Shrinking().Verbatim()).Sized(0, Theme.StatRowHeight),
            RankName = words.AddText("RankName", Theme.Caption),
            CruiserName = words.AddText("CruiserName", Theme.Body.Minor()).Sized(0, Theme.IconSize + Theme.SmallGap),
            CruiserImage = disc.Picture,
            RankImage = known.AddImage("Rank").Sized(Theme.ButtonHeight, Theme.ButtonHeight),
            Hull = hull,
        });
    }

    /// <summary>Four rising bars, of which the worst connection lights one, in red.</summary>
    private static SceneObject AddQualityMark(RectTransform signal, ConnectionQuality quality)
    {
        RectTransform bars = signal.AddRect(quality.ToString()).Stretch(new Edges(0, Theme.Gap)).AsRow(BarWidth / 2, alignment: Anchor.Bottom).Hidden();
        foreach (ConnectionQuality bar in Enum.GetValues<ConnectionQuality>())
        {
            Image image = bars.AddImage($"Bar{(int)bar}").Sized(BarWidth, BarWidth * ((int)bar + 1));
            image.Tinted(bar > quality ? Theme.Empty : quality == ConnectionQuality.DEAD ? Theme.Red : Theme.White);
        }

        return bars.SceneObject;
    }
}
