using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.UI.BattleScene.Gauntlet;

/// <summary>
/// A drone lifts crates out of the sea, and the one that the player taps is opened; a single crate is opened at once.
/// The animator's clips tell it how far they are. All of it goes by real time.
/// </summary>
public sealed class GauntletLootDropView : SceneComponent
{
    private SingleSoundPlayer _soundPlayer = null!;
    private IReadOnlyList<GauntletLootBoxOffer> _offers = [];
    private Action<int>? _onPicked;
    private int _pickedIndex;

    public required Animator Animator { get; init; }

    public required IScenery Scenery { get; init; }

    /// <summary>The three that hang from the drone.</summary>
    public required IReadOnlyList<GauntletLootBox> Boxes { get; init; }

    public required IReadOnlyList<Button> BoxButtons { get; init; }

    /// <summary>The one that is opened.</summary>
    public required GauntletLootBox PropBox { get; init; }

    public required RectTransform DroneBody { get; init; }

    public required LootDroneWaterDrip WaterDrip { get; init; }

    public required AudioClipWrapper CollectionSound { get; init; }

    public required AudioClipWrapper SelectionSound { get; init; }

    public required AudioClipWrapper UnboxingSound { get; init; }

    public bool IsShowing => SceneObject.IsActive;

    public bool IsSelectionOpen
    {
        get;
        private set
        {
            field = value;
            foreach (Button button in BoxButtons)
                button.IsInteractable = value;
        }
    }

    /// <summary>The crates come out of the same sea, and under the same sky, as the battle has.</summary>
    public void Initialise(SingleSoundPlayer soundPlayer, string skyName, string? skyline)
    {
        _soundPlayer = soundPlayer;
        Scenery.ShowSky(skyName, skyline);
        foreach ((int index, Button button) in BoxButtons.Index())
            button.Clicked += () => OnBoxClicked(index);
    }

    /// <param name="onPicked">Told the chosen crate once that is open, unless the view is hidden or played anew before.</param>
    public void PlayOffer(IReadOnlyList<GauntletLootBoxOffer> offers, Action<int> onPicked)
    {
        _offers = offers;
        _onPicked = onPicked;
        IsSelectionOpen = false;
        SceneObject.IsActive = true;
        WaterDrip.Clear();
        for (int i = 0; i < Boxes.Count; i++)
        {
            Boxes[i].SceneObject.IsActive = i < offers.Count;
            if (i < offers.Count)
                Boxes[i].ShowClue(offers[i].Clue);
        }

        if (offers.Count == 1)
        {
            Pick(0, GauntletLootDropStates.Unboxing);
            return;
        }

        _soundPlayer.PlaySound(CollectionSound);
        Play(GauntletLootDropStates.Collection(offers.Count));
    }

    public void Hide()
    {
        _onPicked = null;
        IsSelectionOpen = false;
        SceneObject.IsActive = false;
    }

    public void OnDroneClearsWater() => WaterDrip.Begin([DroneBody, .. Boxes.Take(_offers.Count).Select(box => box.SceneObject.RectTransform!)]);

    public void OnLootBoxesSelectable() => IsSelectionOpen = true;

    public void OnUnboxingBegun() => _soundPlayer.PlaySound(UnboxingSound);

    public void OnLootUnboxed()
    {
        Action<int>? onPicked = _onPicked;
        _onPicked = null;
        onPicked?.Invoke(_pickedIndex);
    }

    private void OnBoxClicked(int index)
    {
        if (!IsSelectionOpen)
            return;

        IsSelectionOpen = false;
        WaterDrip.EndEmission();
        _soundPlayer.PlaySound(SelectionSound);
        Pick(index, GauntletLootDropStates.SelectedState(index, _offers.Count));
    }

    private void Pick(int index, string state)
    {
        _pickedIndex = index;
        PropBox.ShowClue(_offers[index].Clue);
        Play(state);
    }

    private void Play(string state)
    {
        Animator.Play(state);
        Animator.Evaluate(0);
    }
}

/// <summary>A closed crate of the loot drop, with its clue in a picture and a word.</summary>
public sealed class GauntletLootBox : SceneComponent
{
    public required Image Icon { get; init; }

    public required Label Caption { get; init; }

    public void ShowClue(GauntletLootBoxClue clue)
    {
        Icon.Sprite = GauntletLootClueIcons.Get(clue);
        Caption.Text = LocTableCache.BattleSceneTable.GetString($"Gauntlet/Clues/{clue}");
    }
}

/// <summary>The states of the loot drop's animator. A collection leads on to its waiting, a selection to the unboxing.</summary>
public static class GauntletLootDropStates
{
    public const string Unboxing = "LootBoxUnboxing";

    /// <summary>From the beginning of a collection.</summary>
    public const float DroneClearsWaterSeconds = 1.2f;

    /// <inheritdoc cref="DroneClearsWaterSeconds"/>
    public const float CollectionSelectableSeconds = 1.5f;

    public static string Collection(int crateCount) => $"{SetOf(crateCount)}Collection";

    public static string WaitingForSelection(int crateCount) => $"{SetOf(crateCount)}WaitingForSelection";

    public static string SelectedState(int crateIndex, int crateCount) => $"{SetOf(crateCount)}{crateIndex + 1}Selected";

    private static string SetOf(int crateCount) => crateCount < 3 ? "LootBoxTwin" : "LootBoxTriple";
}

/// <summary>The pictures by which a closed crate hints at what it holds.</summary>
public static class GauntletLootClueIcons
{
    private const string IconRoot = "Assets/Resources_moved/Sprites/Icons/";

    public static Sprite? Get(GauntletLootBoxClue clue) => GameHost.Current.Assets.TryLoad(GetSpritePath(clue), out Sprite? icon) ? icon : null;

    public static string GetSpritePath(GauntletLootBoxClue clue) => $"{IconRoot}{GetIconName(clue)}.png";

    private static string GetIconName(GauntletLootBoxClue clue) => clue switch
    {
        GauntletLootBoxClue.Defensive => "Defence",
        GauntletLootBoxClue.Offensive => "Offence",
        GauntletLootBoxClue.Factory or GauntletLootBoxClue.Tactical or GauntletLootBoxClue.Ultra
            or GauntletLootBoxClue.Aircraft or GauntletLootBoxClue.Ship or GauntletLootBoxClue.Credits => clue.ToString(),
        GauntletLootBoxClue.Coins => "Coin",
        GauntletLootBoxClue.Hp => "Health",
        GauntletLootBoxClue.Perk => "Help",
        _ => throw new ArgumentOutOfRangeException(nameof(clue), clue, null),
    };
}
