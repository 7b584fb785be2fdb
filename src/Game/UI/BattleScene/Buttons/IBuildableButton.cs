using Ironwake.Buildables;
using Ironwake.UI.BattleScene.Presentables;

namespace Ironwake.UI.BattleScene.Buttons;

/// <summary>The button of a building or unit, as hotkeys and the tutorial see it.</summary>
public interface IBuildableButton : IButton, IPresentable, IDismissableEmitter
{
    /// <summary>The template that it stands for.</summary>
    IBuildable Buildable { get; }

    /// <summary>Whether it looks chosen.</summary>
    bool IsSelected { set; }

    /// <summary>Does what a click does, while its menu is open.</summary>
    void TriggerClick();
}
