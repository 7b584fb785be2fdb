namespace Ironwake.UI.BattleScene.Presentables;

/// <summary>A piece of the interface that is shown and sent away together with those inside it.</summary>
public interface IPresentable
{
    bool IsPresented { get; }

    /// <param name="activationParameter">What it is shown for. Those inside it are told the same.</param>
    void OnPresenting(object? activationParameter);

    void OnDismissing();
}
