using System.Numerics;
using Ironwake.Cruisers;
using Ironwake.Engine;
using NSubstitute;

namespace Ironwake.Tests.UI.Cameras;

/// <summary>Two cruisers as a camera sees them.</summary>
internal static class TestCruisers
{
    public const float Place = 35;
    public const float Length = 20;

    public static ICruiser Create(bool isPlayer)
    {
        ICruiser cruiser = Substitute.For<ICruiser>();
        float x = isPlayer ? -Place : Place;
        cruiser.IsPlayerCruiser.Returns(isPlayer);
        cruiser.IsCruiser.Returns(true);
        cruiser.Position.Returns(new Vector2(x, 0));
        cruiser.Size.Returns(new Vector2(Length, 6));
        cruiser.GetCameraFocusBounds().Returns(Rect.FromCentre(new Vector2(x, 1), new Vector2(Length, 6)));
        return cruiser;
    }
}
