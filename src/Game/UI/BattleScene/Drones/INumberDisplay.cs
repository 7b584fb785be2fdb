namespace Ironwake.UI.BattleScene.Drones;

/// <summary>Something that shows a whole number.</summary>
public interface INumberDisplay
{
    int Num { set; }
}
