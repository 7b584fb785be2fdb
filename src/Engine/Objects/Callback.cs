namespace Ironwake.Engine;

/// <summary>A callback of a component, named as its method is after "On". Those that have a list come first.</summary>
internal enum Callback
{
    FirstFrame,
    Step,
    Frame,
    LateFrame,
    Show,
    ApplicationPause,
    Created,
    Enabled,
    Disabled,
    Gone,
    ContactEnter,
    ContactExit,
}
