using Ironwake.Data;
using Ironwake.Data.Static;
using Ironwake.Engine;

namespace Ironwake.UI.ScreensScene.LoadoutScreen.Items;

/// <summary>The list of the player's heckles. There may be hundreds, so most tiles are made a few in each frame while it is shown.</summary>
public sealed class HeckleItemsPanel : ItemsPanel
{
    private const int HeckleInitialBatchSize = 12;
    private const int HeckleBatchPerFrame = 8;

    private Queue<HeckleData> _pendingHeckles = [];

    public event EventHandler? HeckleButtonChanged;

    /// <summary>Carries a <see cref="HeckleItemContainerV2"/>.</summary>
    public required Template HeckleItemContainerV2Prefab { get; init; }

    public override bool HasUnlockedItem => true;

    /// <summary>The tile that was clicked or shown last.</summary>
    public HeckleButtonV2? CurrentHeckleButton
    {
        get;
        set
        {
            field = value;
            HeckleButtonChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    public override void Initialise(LoadoutContext context)
    {
        base.Initialise(context);
        _pendingHeckles = new Queue<HeckleData>(StaticData.Heckles.Where(IsOwned));
        AddPendingHeckles(HeckleInitialBatchSize);
    }

    /// <summary>Only one that the player owns gets a tile.</summary>
    public void AddHeckle(HeckleData heckle)
    {
        if (!IsOwned(heckle))
            return;

        HeckleItemContainerV2 container = HeckleItemContainerV2Prefab.Instantiate(ScrollRect.Content!.SceneObject)
            .GetRequiredComponent<HeckleItemContainerV2>();
        container.Tile.HeckleData = heckle;
        Add(container);
    }

    protected override void OnFrame() => AddPendingHeckles(HeckleBatchPerFrame);

    private static bool IsOwned(HeckleData heckle) => DataProvider.GameModel.PurchasedHeckles.Contains(heckle.Index);

    private void AddPendingHeckles(int most)
    {
        for (int i = 0; i < most && _pendingHeckles.TryDequeue(out HeckleData? heckle); i++)
            AddHeckle(heckle);
    }
}
