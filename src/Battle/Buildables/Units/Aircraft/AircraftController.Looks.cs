using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.Movement.Velocity;
using Ironwake.Utils;
using Ironwake.Utils.Fetchers;

namespace Ironwake.Buildables.Units.Aircraft;

// How it sways, rolls and turns.
public abstract partial class AircraftController
{
    /// <summary>The child object that draws the way it has come.</summary>
    public const string TRAIL_NAME = "AircraftTrail";

    private const float LeastNudgeInM = 0.00001f;

    private TrailRenderer _aircraftTrail = null!;
    private SpriteChooser _levelFlight = null!;
    private SpriteChooser _spriteChooser = null!;
    private CruiseWobble.State _cruiseWobble = new(0);
    private int _shownFrame;

    /// <summary>Shows its frames. The template gives it that of level flight.</summary>
    public SpriteRenderer Picture { get; set; } = null!;

    /// <summary>The frames from full speed to standing, of a kind without a <see cref="Sheet"/>.</summary>
    public IReadOnlyList<Sprite> AllSprites { get; set; } = [];

    /// <summary>Which of its frames it shows. Only a device that doesn't simulate can set it.</summary>
    public int Frame
    {
        get => _spriteChooser.IndexOf(Picture.Sprite);
        set => _shownFrame = value;
    }

    /// <summary>Whose sheet of frames it loads when it is complete.</summary>
    protected virtual PrefabKeyName Sheet => PrefabKeyName.None;

    protected virtual bool UsesCruiseWobble => false;

    private bool IsPatrolling => ActiveMovementController == PatrollingMovementController;

    private bool ShouldApplyCruiseBank =>
        IsInKamikazeMode || UsesCruiseWobble && (IsPatrolling || ActiveMovementController is BomberMovementController);

    private float CurrentCruiseSpeed => IsPatrolling ? MaxPatrollingVelocity : EffectiveMaxVelocityInMPerS;

    /// <summary>A dive grows steady as it nears its target.</summary>
    private float WobbleScale => _kamikazeTarget switch
    {
        null => 1,
        { } target when target.IsAlive() =>
            MathF.Min(Vector2.Distance(Body.Position, target.Position) / CruiseWobble.KamikazeFadeDistanceInM, 1),
        _ => 0,
    };

    protected override IReadOnlyList<SpriteRenderer> GetInGameRenderers() =>
        [.. base.GetInGameRenderers(), .. _barrelWrappers.SelectMany(barrelWrapper => barrelWrapper.Renderers)];

    private void FindLooks()
    {
        _aircraftTrail = SceneObject.GetChild(TRAIL_NAME).GetRequiredComponent<TrailRenderer>();
        _levelFlight = new SpriteChooser([Picture.Sprite!], this);
        _spriteChooser = _levelFlight;
    }

    private void ResetLooks()
    {
        _aircraftTrail.Clear();
        _cruiseWobble = new CruiseWobble.State(RandomGenerator.Range(0, CruiseWobble.PeriodInS));
        _spriteChooser = _levelFlight;
    }

    private void ShowFrames()
    {
        if (Sheet != PrefabKeyName.None)
            LoadSheetAsync().Forget($"Loading the frames of {this}");
        else if (AllSprites.Count > 0)
            _spriteChooser = new SpriteChooser(AllSprites, this);
    }

    private async Task LoadSheetAsync() =>
        _spriteChooser = new SpriteChooser(ApplySpriteOrderOverride(await SpriteProvider.GetAircraftSpritesAsync(Sheet)), this);

    private IReadOnlyList<Sprite> ApplySpriteOrderOverride(IReadOnlyList<Sprite> sprites) =>
        SpriteProvider.ApplySpriteOrderOverride(sprites, AircraftSettings.SpriteOrderOverride, $"{GetType().Name}:{SceneObject.Name}");

    private float FindPatrolWobble() => _cruiseWobble.AltitudeOffset(Time.TimeSinceGameStartInS, amplitudeScale: 1);

    /// <summary>A patrol sways by its route. A dive has none, so the body itself is moved.</summary>
    private void ApplyCruiseAltitudeNudge()
    {
        float nudge = IsInKamikazeMode
            ? _cruiseWobble.ConsumeAltitudeDelta(Time.TimeSinceGameStartInS, WobbleScale, Time.DeltaTime)
            : _cruiseWobble.ConsumeAltitudeUnwind(Time.DeltaTime);
        if (MathF.Abs(nudge) > LeastNudgeInM)
            Body.Position += new Vector2(0, nudge);
    }

    private Sprite ChooseDisplayedSprite() =>
        ShouldApplyCruiseBank && CruiseWobble.TryBankIndex(
            Velocity,
            EffectiveMaxVelocityInMPerS,
            CurrentCruiseSpeed,
            _spriteChooser.SpriteCount,
            WobbleScale * CruiseWobble.BankPulse(Time.TimeSinceGameStartInS, _cruiseWobble.PhaseOffset),
            out int index)
            ? _spriteChooser.SpriteAt(index)
            : _spriteChooser.ChooseSprite(Velocity);
}
