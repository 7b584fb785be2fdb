using System.Numerics;
using Ironwake.Engine.Drawing;

namespace Ironwake.Content.Layouts.Backdrops;

/// <summary>The seven skies of the game.</summary>
public static class Skies
{
    public static readonly Sky Morning = new()
    {
        Name = "Skybox1-Morning",
        Air = Fade("#ffd592", "#f9ad7c", "#d38f98", "#6483bd", "#27508f"),
        Water = Fade("#c08c7c", "#61769e", "#2f5180", "#152f55"),
        Light = Colour.FromHex("#ffeab8"),
        Halo = Colour.FromHex("#f7b27c"),
        LightPlace = new Vector2(0.2f, 0.68f),
        LightSize = 0.085f,
        CloudShade = Colour.FromHex("#5a70a8"),
        CloudEdge = Colour.FromHex("#ffcdb0"),
        Veil = Colour.FromHex("#ffdcb0"),
        Mist = Colour.FromHex("#ffd9a4"),
        Fog = Colour.FromHex("#e6d8d6"),
        Skyline = Colour.FromHex("#565c90"),
        Glint = Colour.FromHex("#fff2d0"),
        CloudPattern = 1,
        CloudCover = 0.8f,
        WindSpeedInMPerS = 0.3f,
    };

    public static readonly Sky Sunrise = new()
    {
        Name = "Skybox2-Sunrise",
        Air = Fade("#ffe3a3", "#f7b267", "#d2694f", "#6a3a5e", "#20264b"),
        Water = Fade("#b4604e", "#6d3f55", "#2b2746", "#12142c"),
        Light = Colour.FromHex("#fff6d8"),
        Halo = Colour.FromHex("#ffb45e"),
        CloudShade = Colour.FromHex("#33234c"),
        CloudEdge = Colour.FromHex("#b4566a"),
        Veil = Colour.FromHex("#ffdca6"),
        Mist = Colour.FromHex("#ffd08a"),
        Fog = Colour.FromHex("#dda58e"),
        Skyline = Colour.FromHex("#6f3a52"),
        Glint = Colour.FromHex("#ffcf8c"),
        CloudPattern = 2,
    };

    public static readonly Sky Purple = new()
    {
        Name = "Skybox3-Purple",
        Air = Fade("#ffc7b0", "#ee7f9d", "#a2489a", "#4f2a80", "#1c1446"),
        Water = Fade("#a4507f", "#5d3279", "#2a1b56", "#110c2e"),
        Light = Colour.FromHex("#ffeade"),
        Halo = Colour.FromHex("#ff7fa0"),
        LightPlace = new Vector2(0.34f, 0.16f),
        LightSize = 0.17f,
        CloudShade = Colour.FromHex("#35206a"),
        CloudEdge = Colour.FromHex("#d3609f"),
        Veil = Colour.FromHex("#ffb9c2"),
        Mist = Colour.FromHex("#ffb3b0"),
        Fog = Colour.FromHex("#d696b8"),
        Skyline = Colour.FromHex("#6c3579"),
        Glint = Colour.FromHex("#ffb6c4"),
        CloudPattern = 3,
        CloudCover = 0.85f,
        Starlight = 0.4f,
        WindMovesLeft = true,
    };

    public static readonly Sky Cold = new()
    {
        Name = "Skybox4-Cold",
        Air = Fade("#e9f3ee", "#b5d3d6", "#6f9fb2", "#356280", "#14304b"),
        Water = Fade("#8fb2b8", "#4b7688", "#20455c", "#0b2033"),
        Light = Colour.FromHex("#ffffff"),
        Halo = Colour.FromHex("#cfeef2"),
        LightPlace = new Vector2(-0.3f, 0.42f),
        LightSize = 0.1f,
        CloudShade = Colour.FromHex("#38617c"),
        CloudEdge = Colour.FromHex("#c4dde0"),
        Veil = Colour.FromHex("#eef8f5"),
        Mist = Colour.FromHex("#eef7f3"),
        Fog = Colour.FromHex("#c2d9dc"),
        Skyline = Colour.FromHex("#416f86"),
        Glint = Colour.FromHex("#e4f6f4"),
        CloudPattern = 4,
        WindSpeedInMPerS = 0.7f,
    };

    public static readonly Sky Midday = new()
    {
        Name = "Skybox5-Midday",
        Air = Fade("#e2f6f6", "#a8e0ee", "#5fbbe2", "#2a86c8", "#1660a6"),
        Water = Fade("#7fc6d6", "#3592b8", "#155f92", "#0a3765"),
        Light = Colour.FromHex("#ffffff"),
        Halo = Colour.FromHex("#fff6cf"),
        LightPlace = new Vector2(0.46f, 0.74f),
        LightSize = 0.11f,
        CloudShade = Colour.FromHex("#8cc0de"),
        CloudEdge = Colour.FromHex("#ffffff"),
        Veil = Colour.FromHex("#ffffff"),
        Mist = Colour.FromHex("#f0fbfa"),
        Fog = Colour.FromHex("#e8f4f8"),
        Skyline = Colour.FromHex("#35789f"),
        Glint = Colour.FromHex("#ffffff"),
        CloudPattern = 5,
        CloudCover = 0.7f,
        WindSpeedInMPerS = 0.45f,
    };

    public static readonly Sky Dusk = new()
    {
        Name = "Skybox6-Dusk",
        Air = Fade("#ff9d5c", "#d9524a", "#9c3656", "#52285c", "#1c1438"),
        Water = Fade("#98413f", "#52284c", "#1f1638", "#0b0a1c"),
        Light = Colour.FromHex("#ffd9a0"),
        Halo = Colour.FromHex("#ff6a3c"),
        LightPlace = new Vector2(-0.22f, 0.11f),
        LightSize = 0.24f,
        CloudShade = Colour.FromHex("#3c1f4c"),
        CloudEdge = Colour.FromHex("#a83a4c"),
        Veil = Colour.FromHex("#ff9a66"),
        Mist = Colour.FromHex("#ff8f58"),
        Fog = Colour.FromHex("#cf8078"),
        Skyline = Colour.FromHex("#582746"),
        Glint = Colour.FromHex("#ffa06a"),
        CloudPattern = 6,
        Starlight = 0.3f,
        WindMovesLeft = true,
    };

    public static readonly Sky Midnight = new()
    {
        Name = "Skybox7-Midnight",
        Air = Fade("#7fa6c4", "#4d7aa8", "#33598f", "#203a6c", "#0e1a3e"),
        Water = Fade("#4c7398", "#203f66", "#0f2145", "#050a1c"),
        Light = Colour.FromHex("#f4f8ff"),
        Halo = Colour.FromHex("#7fa8d8"),
        LightPlace = new Vector2(0.3f, 0.62f),
        LightSize = 0.09f,
        CloudShade = Colour.FromHex("#1f3a6a"),
        CloudEdge = Colour.FromHex("#5f86b4"),
        Veil = Colour.FromHex("#8fb2d4"),
        Mist = Colour.FromHex("#7ea6c8"),
        Fog = Colour.FromHex("#7898bc"),
        Skyline = Colour.FromHex("#244470"),
        Glint = Colour.FromHex("#cfe4ff"),
        CloudPattern = 7,
        CloudCover = 0.5f,
        Starlight = 0.9f,
        WindSpeedInMPerS = 0.25f,
    };

    public static readonly IReadOnlyList<Sky> All = [Morning, Sunrise, Purple, Cold, Midday, Dusk, Midnight];

    /// <summary>Colours at places that crowd towards the horizon, where a real sky changes fastest.</summary>
    private static Gradient Fade(params ReadOnlySpan<string> colours)
    {
        GradientKey[] keys = new GradientKey[colours.Length];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = new GradientKey(MathF.Pow((float)i / (keys.Length - 1), 1.35f), Colour.FromHex(colours[i]));
        return new Gradient(keys);
    }
}
