using System.Runtime.CompilerServices;

namespace Ironwake.Engine;

/// <summary>Where a component stands in each <see cref="CallbackList"/>, counted from 1; 0 where it doesn't.</summary>
[InlineArray((int)Callback.ApplicationPause + 1)]
internal struct CallbackPlaces
{
    private int _place;
}
