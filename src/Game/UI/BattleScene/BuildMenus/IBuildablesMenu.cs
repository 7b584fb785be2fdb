using Ironwake.UI.BattleScene.Buttons;
using Ironwake.UI.BattleScene.Presentables;
using Ironwake.Utils.PlatformAbstractions;

namespace Ironwake.UI.BattleScene.BuildMenus;

/// <summary>A row of buttons for things to build.</summary>
public interface IBuildablesMenu : IPresentable, IDismissableEmitter, IStageObject
{
    IReadOnlyList<IBuildableButton> BuildableButtons { get; }
}
