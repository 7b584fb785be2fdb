using Ironwake.Data;
using Ironwake.UI.Music;

namespace Ironwake.UI.ScreensScene.PostBattleScreen.States;

/// <summary>After a lost campaign level or side quest.</summary>
public sealed class DefeatState : PostBattleState
{
    public DefeatState(PostBattleScreenController screen, MusicPlayer? musicPlayer) : base(screen, musicPlayer)
    {
        ShowDefeat();
        screen.PostBattleButtonsPanel.SceneObject.IsActive = true;
        ApplicationModel.Mode = GameMode.Campaign;
    }

    public override bool ShowVictoryBackground => false;
}
