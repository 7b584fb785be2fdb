using System.Numerics;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Interface;
using Ironwake.Engine.Sound;
using Ironwake.Utils.Localisation;

namespace Ironwake.Content.Layouts.Screens.Story;

/// <summary>
/// Puts shots, words and sounds on one line of time, in seconds from the start. Shots fade through black, and the last
/// picture stays until the player leaves.
/// </summary>
internal sealed class Film
{
    private const float FadeInS = 0.8f;
    private const float LineWidth = 1120;

    private readonly float _lengthInS;
    private readonly RectTransform _shots;
    private readonly Image _curtain;
    private readonly AnimationClip _clip;
    private readonly List<float> _cuts = [];
    private readonly List<Action<float>> _tracks = [];
    private readonly List<SoundSource> _sounds = [];

    public Film(Scene scene, float lengthInS)
    {
        _lengthInS = lengthInS;
        Root = scene.AddCanvas("Film").AddRect("Picture").Stretch();
        _shots = Root.AddRect("Shots").Stretch();
        _curtain = Root.SceneObject.AddChild("Curtain").AddComponent(new Image { Colour = Theme.Silhouette }).Stretch();
        Frame = new ScreenFrame(Root, "Words");
        _clip = new AnimationClip("Film", lengthInS, time => Pose(time * lengthInS));
        Animator = Root.SceneObject.AddComponent(new Animator(_clip));
        Frame.ActionsRight.AddText("Hint", "UI/Story/PressToContinue", Theme.Caption);
    }

    /// <summary>Takes every press that no button takes, so the scene's god belongs on it.</summary>
    public RectTransform Root { get; }

    /// <summary>Lies over all shots.</summary>
    public ScreenFrame Frame { get; }

    public Animator Animator { get; }

    public IReadOnlyList<SoundSource> Sounds => _sounds;

    public ScreenFrame AddShot(float from, float to = float.PositiveInfinity)
    {
        ScreenFrame shot = new(_shots, "Shot");
        _cuts.Add(from);
        Show(shot.Root, from, to);
        return shot;
    }

    public T Show<T>(T element, float from, float to) where T : SceneComponent
    {
        _tracks.Add(now => element.SceneObject.IsActive = now >= from && now < to);
        return element.Hidden();
    }

    /// <param name="pose">Gets 0 until it begins, and 1 once it has ended.</param>
    public void During(float from, float to, Action<float> pose) => _tracks.Add(now => pose(Math.Clamp((now - from) / (to - from), 0, 1)));

    public void Play(float at, string sound)
    {
        SoundSource source = Root.SceneObject.AddChild("Sound").AddSound(sound);
        source.SpatialBlend = 0;
        _sounds.Add(source);
        _clip.AddMark(at / _lengthInS, source.Play);
    }

    /// <summary>Plays an explosion as battles show it, with its sound.</summary>
    public void Explode(float at, Place place, ExplosionType type, float x, float altitude, float scale) =>
        Play(at, place, EffectContent.ReadExplosion(type), x, altitude, scale);

    public void Play(float at, Place place, EffectRow effect, float x, float altitude, float scale = 1) =>
        Play(at, place.AddEffect(effect, x, altitude, scale), effect.Sound);

    /// <summary>Lets the first cruiser of the place fire.</summary>
    public void Fire(float at, Place place, EffectRow muzzle) => Play(at, place.AddGunfire(muzzle), muzzle.Sound);

    /// <param name="speaker">Nothing for the player.</param>
    /// <param name="line">A key of the story's table.</param>
    public void Say(float from, float to, TextKey? speaker, string line)
    {
        Image panel = Frame.Sheet.AddColumnPanel("Line", Theme.SmallGap)
            .Pin(Anchor.Top, new Vector2(0, -Theme.EdgeMargin), new Vector2(LineWidth, 0)).Arriving();
        Label name = panel.AddText("Speaker", speaker, Theme.Heading.In(Theme.Red) with { HasMarkup = false });
        if (speaker is null)
            name.Text = DataProvider.GameModel.PlayerName;
        panel.AddText("Words", new TextKey(TableName.Story, line), Theme.Speech);
        Show(panel, from, to);
    }

    private void Play(float at, Action effect, string? sound)
    {
        _clip.AddMark(at / _lengthInS, effect);
        if (sound is not null)
            Play(at, sound);
    }

    private void Pose(float now)
    {
        float nearestCut = FadeInS;
        foreach (float cut in _cuts)
            nearestCut = Math.Min(nearestCut, Math.Abs(now - cut));

        _curtain.Colour = Theme.Silhouette.WithAlpha(1 - nearestCut / FadeInS);
        foreach (Action<float> track in _tracks)
            track(now);
    }
}
