namespace Ironwake.Utils.BattleScene.Seabed;

/// <summary>Something that can sink to the sea floor, such as an aircraft that was shot down.</summary>
public interface ISeabedImpactable
{
    void OnHitSeabed();
}
