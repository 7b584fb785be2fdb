using System.Numerics;
using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI.ScreensScene.BattleHubScreen;

namespace Ironwake.UI.ScreensScene.ProfileScreen;

// The strip of the player's captains. A click on one only shows him; the select button makes him the player's.
public sealed partial class ProfileDetailsController
{
    private readonly SortedDictionary<int, CaptainSelectionItemController> _exoItems = [];
    private int _currentExoIndex = -1;

    /// <summary>Holds the strip and the select button.</summary>
    public required SceneObject ExoSelectorPanel { get; init; }

    public required SelectExoButton SelectExoButton { get; init; }

    /// <summary>Where the captain who is looked at stands.</summary>
    public required SceneObject CaptainRenderContainer { get; init; }

    public required ScrollView ExoContainer { get; init; }

    /// <summary>Carries a <see cref="CaptainSelectionItemController"/>.</summary>
    public required Template ExoButtonPrefab { get; init; }

    /// <summary>Shows the portrait of the player's captain.</summary>
    public required Image RibbonIcon { get; init; }

    /// <summary>A second place for it, such as the loadout's tab.</summary>
    public Image? RibbonIconHighlight { get; set; }

    private CaptainPreview Preview => field ??= new CaptainPreview(CaptainRenderContainer);

    private static int SavedExoIndex => StaticData.GetCaptainIdFromExoKey(Game.PlayerLoadout.CurrentCaptain);

    public void DisplayExoList()
    {
        foreach (CaptainSelectionItemController item in _exoItems.Values)
            item.SceneObject.DestroyNow();
        _exoItems.Clear();

        foreach (int index in Game.PurchasedExos.Where(IsCaptain).Distinct().Order())
        {
            _exoItems[index] = ExoButtonPrefab.Instantiate(ExoContainer.Content!.SceneObject).GetRequiredComponent<CaptainSelectionItemController>();
            _exoItems[index].StaticInitialise(_soundPlayer, CaptainPortraits.Of(index), ShowCaptain, index);
        }

        if (_exoItems.Count == 0)
            return;

        ShowCaptain(_exoItems.ContainsKey(SavedExoIndex) ? SavedExoIndex : _exoItems.Keys.First());
        int place = _exoItems.Keys.Count(index => index < _currentExoIndex);
        ExoContainer.NormalisedPosition = new Vector2((float)place / Math.Max(1, _exoItems.Count - 1), 0);
    }

    /// <summary>Nothing is saved.</summary>
    public void ShowCaptain(int captainIndex)
    {
        MarkCaptain(captainIndex);
        Preview.ShowAsync(captainIndex).Forget("Showing a captain");
    }

    public void ShowCurrentCaptain() => ShowCaptain(SavedExoIndex);

    /// <summary>Makes the captain who is looked at the player's.</summary>
    public void SelectExo()
    {
        if (!IsCaptain(_currentExoIndex) || _currentExoIndex == SavedExoIndex)
            return;

        SaveCaptain(_currentExoIndex);
        ShowCurrentCaptain();
        PlayerInfoPanelController.Instance?.UpdateInfo();
    }

    public int GetSavedExoIndexForAgent() => SavedExoIndex;

    /// <summary>For the automated probe: saves another captain, and shows nobody.</summary>
    /// <returns>Whether there is another.</returns>
    public bool AgentSelectAlternateExoDataOnly()
    {
        if (FindAlternateExo([]) is not { } other)
            return false;
        SaveCaptain(other);
        MarkCaptain(other);
        return true;
    }

    /// <summary>For the automated probe: selects another captain as the player would, one of the strip if it has any.</summary>
    /// <returns>Whether there is another.</returns>
    public bool AgentSelectAlternateExo()
    {
        if (FindAlternateExo(_exoItems.Keys) is not { } other)
            return false;
        MarkCaptain(other);
        SelectExo();
        return true;
    }

    private static bool IsCaptain(int index) => index >= 0 && index < StaticData.Captains.Count;

    private static int? FindAlternateExo(IEnumerable<int> preferred) => preferred
        .Concat(Enumerable.Range(0, StaticData.Captains.Count))
        .Select(index => (int?)index)
        .FirstOrDefault(index => index != SavedExoIndex);

    private void InitialiseCaptains()
    {
        SelectExoButton.Initialise(_soundPlayer, SelectExo);
        ShowRibbon();
    }

    private void SaveCaptain(int index)
    {
        Game.PlayerLoadout.CurrentCaptain = StaticPrefabKeys.CaptainExos.GetCaptainExoKey(index);
        ShowRibbon();
        DataProvider.SaveGame();
    }

    private void ShowRibbon()
    {
        RibbonIcon.Sprite = CaptainPortraits.Of(SavedExoIndex);
        RibbonIconHighlight?.Sprite = RibbonIcon.Sprite;
    }

    private void MarkCaptain(int captainIndex)
    {
        _currentExoIndex = captainIndex;
        foreach ((int index, CaptainSelectionItemController item) in _exoItems)
            item.SetClicked(index == captainIndex);

        bool isSaved = captainIndex == SavedExoIndex;
        SelectExoButton.IsVisible = true;
        SelectExoButton.SetSelectedState(isSaved);
        SelectExoButton.SceneObject.GetRequiredComponent<CanvasGroup>().IsInteractable = !isSaved;
    }
}
