namespace Ironwake.Utils.Debugging;

/// <summary>The cheats of a battle, alone or online.</summary>
public interface ICheater
{
    void AddBuilders();

    void Win();

    void Lose();

    void ShowNuke();

    void TogglePause();

    void ToggleUI();

    void SetSpeedNormal();

    void SetSpeedFast();

    void SetSpeedVeryFast();

    void ToggleCursor();
}
