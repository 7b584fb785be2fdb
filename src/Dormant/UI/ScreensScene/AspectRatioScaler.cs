using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Interface;

namespace Ironwake.UI.ScreensScene;

/// <summary>Shrinks, moves and resizes its element in step with how much narrower than the target the screen is.</summary>
public sealed class AspectRatioScaler : Element
{
    private bool _hasOriginals;

    public float TargetRatioX { get; set; } = 16;

    /// <summary>0 counts as 1.</summary>
    public float TargetRatioY { get; set; } = 9;

    public bool IgnoreScale { get; set; }

    public bool AdjustScale { get => !IgnoreScale; set => IgnoreScale = !value; }

    /// <summary>The scale at the full adjustment.</summary>
    public float MinScale { get; set; } = 0.5f;

    /// <summary>The screen's ratio at and below which the full adjustment applies.</summary>
    public float MinScaleRatio { get; set; } = 1.25f;

    public float MinPositionOffsetX { get; set; }

    public float MinPositionOffsetY { get; set; }

    public float MinSizeDeltaOffsetX { get; set; }

    public float MinSizeDeltaOffsetY { get; set; }

    public float MinWidthOffset { get => MinSizeDeltaOffsetX; set => MinSizeDeltaOffsetX = value; }

    public float MinHeightOffset { get => MinSizeDeltaOffsetY; set => MinSizeDeltaOffsetY = value; }

    /// <summary>A designer's note, without any effect.</summary>
    public string Info { get; set; } = "";

    public Vector2 OriginalAnchoredPosition { get; set; }

    public Vector2 OriginalSizeDelta { get; set; }

    private static float ScreenRatio => GameHost.Current.Screen.Aspect;

    /// <summary>Takes the element's present place and size for the designed ones.</summary>
    public void CaptureOriginalValues()
    {
        _hasOriginals = true;
        OriginalAnchoredPosition = RectTransform.AnchoredPosition;
        OriginalSizeDelta = RectTransform.SizeDelta;
    }

    /// <param name="ratio">The screen's, if left out.</param>
    public void UpdateScale(float? ratio = null)
    {
        if (AdjustScale)
            Transform.LocalScale = new Vector3(float.Lerp(1, MinScale, FindAdjustment(ratio)));
    }

    /// <inheritdoc cref="UpdateScale"/>
    public void UpdatePosition(float? ratio = null)
    {
        EnsureInitialised();
        RectTransform.AnchoredPosition = OriginalAnchoredPosition + FindAdjustment(ratio) * new Vector2(MinPositionOffsetX, MinPositionOffsetY);
    }

    /// <summary>A side without an offset keeps the length that it has.</summary>
    /// <inheritdoc cref="UpdateScale"/>
    public void UpdateSizeDelta(float? ratio = null)
    {
        EnsureInitialised();
        Vector2 size = RectTransform.SizeDelta;
        Vector2 adjusted = OriginalSizeDelta + FindAdjustment(ratio) * new Vector2(MinSizeDeltaOffsetX, MinSizeDeltaOffsetY);
        RectTransform.SizeDelta = new Vector2(MinSizeDeltaOffsetX == 0 ? size.X : adjusted.X, MinSizeDeltaOffsetY == 0 ? size.Y : adjusted.Y);
    }

    /// <inheritdoc cref="UpdateSizeDelta"/>
    public void UpdateSize(float? ratio = null) => UpdateSizeDelta(ratio);

    protected override void OnCreated() => EnsureInitialised();

    protected override void OnFrame()
    {
        UpdateScale();
        UpdatePosition();
        UpdateSizeDelta();
    }

    // Only once: taken anew in every frame, the offsets would add up.
    private void EnsureInitialised()
    {
        if (!_hasOriginals)
            CaptureOriginalValues();
    }

    /// <summary>0 at the target ratio and above, 1 at the least one and below.</summary>
    private float FindAdjustment(float? ratio)
    {
        float target = TargetRatioX / (TargetRatioY == 0 ? 1 : TargetRatioY);
        float lack = target - (ratio ?? ScreenRatio);
        float range = target - MinScaleRatio;
        if (lack < 0)
            return 0;
        return range == 0 ? 1 : Math.Clamp(lack / range, 0, 1);
    }
}
