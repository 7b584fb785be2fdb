namespace Ironwake.Integrations;

/// <summary>The system's entry for the running game, on the phones that keep one after the game has ended.</summary>
public interface IAppActivity
{
    void FinishAndRemoveTask();

    void Finish();
}
