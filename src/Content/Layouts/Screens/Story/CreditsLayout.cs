using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes.Captains;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Scenes;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>The credits: the player's cruiser crosses the moon alone, while the pages of the muster roll come and go.</summary>
internal static class CreditsLayout
{
    private const float FirstPageAtInS = 1;
    private const float PageInS = 6;
    private const float PauseInS = 0.4f;
    private const float PageY = 128;
    private const float PortraitSize = 88;
    private const int PortraitsInARow = 17;

    private static readonly string[] Pages = ["Captain", "Crew", "Enemies", "Yard", "Stores", "Thanks"];

    public static void Build(Scene scene)
    {
        float lengthInS = FirstPageAtInS + (Pages.Length + 2) * PageInS;
        Film film = new(scene, lengthInS);
        Place place = film.AddShot(0).AddPlace(Skies.Midnight, new PlaceView { Horizon = 0.8f, Light = (0, 760, 380) });
        Prop ship = place.AddPlayersShip(length: 560);
        film.During(0, lengthInS, time => ship.Move(float.Lerp(-640, 0, Easing.Out.Apply(time))));

        AddPage(film, 0).AddLogo();
        for (int i = 0; i < Pages.Length; i++)
        {
            RectTransform page = AddPage(film, i + 1);
            page.AddText("Role", $"UI/Credits/{Pages[i]}Role", Theme.Title);
            page.AddText("Names", $"UI/Credits/{Pages[i]}", Theme.Speech.Centred() with { Wraps = false });
            if (Pages[i] == "Enemies")
                AddPortraits(page);
        }

        AddPage(film, Pages.Length + 1, isLast: true).AddText("End", "UI/Credits/End", Theme.Logo);
        film.Root.SceneObject.AddComponent<CreditsSceneGod>();
    }

    private static RectTransform AddPage(Film film, int index, bool isLast = false)
    {
        float from = FirstPageAtInS + index * PageInS;
        RectTransform page = film.Frame.Sheet.AddColumn("Page", Theme.CardGap, Anchor.Top).Pin(Anchor.Top, new Vector2(0, -PageY)).Arriving();
        return film.Show(page, from, isLast ? float.PositiveInfinity : from + PageInS - PauseInS);
    }

    private static void AddPortraits(RectTransform page)
    {
        foreach (CaptainData[] captains in StaticData.Captains.Skip(1).Chunk(PortraitsInARow))
        {
            RectTransform row = page.AddRow("Portraits", Theme.SmallGap);
            foreach (CaptainData captain in captains)
                row.AddImage("Portrait", GameHost.Current.Assets.Load<Sprite>(SpriteContent.AddressOf(CaptainRecipe.PortraitOf(captain)))).Sized(PortraitSize, PortraitSize);
        }
    }
}
