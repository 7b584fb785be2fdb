namespace Ironwake.Movement.Deciders;

/// <summary>Something that either moves ahead at full speed or stands still.</summary>
public interface IBasicMover
{
    bool IsMoving { get; }

    void StartMoving();

    void StopMoving();
}
