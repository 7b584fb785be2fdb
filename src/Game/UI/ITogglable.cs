namespace Ironwake.UI;

/// <summary>An element that can be switched on and off.</summary>
public interface ITogglable
{
    /// <summary>Raised by every setting of <see cref="Enabled"/>, also to the value that it had.</summary>
    event EventHandler? EnabledChange;

    bool Enabled { get; set; }
}
