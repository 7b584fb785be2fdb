using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>The pictures of Sprites/Story. Each has a second one with what shines in it.</summary>
internal static class Landmarks
{
    /// <inheritdoc cref="Place.AddSilhouette"/>
    public static void AddLandmark(this Place place, string name, float x, float length, float altitude = 0, Prop? on = null) =>
        place.AddSilhouette($"Story/{name}", x, length, altitude, on: on)
            .AddChild("Lights").AddLight(Pictures.Find($"Story/{name}Lights"), Theme.Window, sortingLayer: 0, sortingOrder: 1);
}
