using Ironwake.Tutorial.Highlighting;

namespace Ironwake.UI;

/// <summary>A button of the battle, as the tutorial sees it.</summary>
public interface IButton : IClickableEmitter, IHighlightable;
