using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;

namespace Ironwake.Engine.Tests.Network;

/// <summary>Our assemblies loaded once more, each with new statics. The framework and the libraries are shared.</summary>
internal sealed class GameContext() : AssemblyLoadContext(nameof(GameContext))
{
    private const string Ours = "Ironwake.";
    private const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly List<GameContext> Made = [];

    /// <summary>Contexts serve test after test: compiling the game anew takes seconds.</summary>
    public static GameContext At(int index)
    {
        while (Made.Count <= index)
            Made.Add(new GameContext());
        return Made[index];
    }

    /// <summary>Takes a value over to the other side. One of our enumerations goes by its number, in a tuple too.</summary>
    public static object? Carry(object? value, Type type) => (value, Nullable.GetUnderlyingType(type) ?? type) switch
    {
        (Enum, { IsEnum: true } enumeration) => Enum.ToObject(enumeration, value),
        (ITuple tuple, var tupleType) when !type.IsInstanceOfType(value) && tupleType.GenericTypeArguments.All(CanCross) =>
            Activator.CreateInstance(tupleType, [.. tupleType.GenericTypeArguments.Select((part, i) => Carry(tuple[i], part))]),
        _ => value,
    };

    public Type Twin(Type type) => LoadFromAssemblyName(type.Assembly.GetName()).GetType(type.FullName!, throwOnError: true)!;

    /// <summary>Runs this context's copy of a lambda, with copies of the captured values that can cross.</summary>
    public object? Run(Delegate lambda, object argument)
    {
        MethodBase method = LoadFromAssemblyName(lambda.Method.Module.Assembly.GetName()).ManifestModule.ResolveMethod(lambda.Method.MetadataToken)!;
        object? closure = lambda.Target is null ? null : CopyClosure(lambda.Target);
        return method.Invoke(closure, BindingFlags.DoNotWrapExceptions, null, [argument], null);
    }

    protected override Assembly? Load(AssemblyName name) =>
        name.Name!.StartsWith(Ours) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, $"{name.Name}.dll")) : null;

    private static bool CanCross(Type type) => type.IsEnum || !type.Assembly.GetName().Name!.StartsWith(Ours);

    private object CopyClosure(object closure)
    {
        object twin = RuntimeHelpers.GetUninitializedObject(Twin(closure.GetType()));
        foreach (FieldInfo field in twin.GetType().GetFields(AllFields))
        {
            object? value = closure.GetType().GetField(field.Name, AllFields)!.GetValue(closure);
            value = value?.GetType().IsDefined(typeof(CompilerGeneratedAttribute)) == true ? CopyClosure(value) : Carry(value, field.FieldType);
            if (field.FieldType.IsInstanceOfType(value))
                field.SetValue(twin, value);
        }

        return twin;
    }
}
