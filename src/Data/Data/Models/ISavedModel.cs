namespace Ironwake.Data.Models;

/// <summary>
/// Something in the saved game that mends itself after loading. Reading runs no constructor: what the file lacks is
/// missing, zero or false until then.
/// </summary>
public interface ISavedModel
{
    /// <summary>Called once everything in the file is read.</summary>
    void OnLoaded();
}
