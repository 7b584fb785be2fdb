using Ironwake.Data.Static;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound.Players;
using Ironwake.Utils.Localisation;

namespace Ironwake.PvP.Heckles;

/// <summary>One of the player's heckles. It can be sent once in a battle.</summary>
public sealed record PvPHeckleButton(CanvasGroupButton HeckleButton, Label Message)
{
    public void StaticInitialise(SingleSoundPlayer soundPlayer, int heckleIndex, Action<int> send)
    {
        Message.Text = LocTableCache.HecklesTable.GetString(StaticData.Heckles[heckleIndex].StringKeyBase);
        HeckleButton.Initialise(soundPlayer, SendHeckleMessage);

        void SendHeckleMessage()
        {
            HeckleButton.Enabled = false;
            send(heckleIndex);
        }
    }
}
