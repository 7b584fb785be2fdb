namespace Ironwake.Utils.BattleScene;

/// <summary>Something that can be taken out of the battle at once, without being destroyed.</summary>
public interface IRemovable
{
    void RemoveFromScene();
}
