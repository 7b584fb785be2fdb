using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Ironwake.Engine.Network;

/// <summary>
/// Puts the codec of a type together, once: flags, numbers, vectors, texts, enumerations, <see cref="INetValue{TSelf}"/>,
/// and arrays, tuples and records of these. The type alone says how deep a value goes, never the bytes.
/// </summary>
internal static class NetCodecs
{
    private static readonly Dictionary<Type, object> Plain = new()
    {
        [typeof(bool)] = new NetCodec<bool>((writer, value) => writer.WriteBool(value), reader => reader.ReadBool()),
        [typeof(byte)] = new NetCodec<byte>((writer, value) => writer.WriteByte(value), reader => reader.ReadByte()),
        [typeof(int)] = new NetCodec<int>((writer, value) => writer.WriteSigned(value), reader => reader.ReadInt()),
        [typeof(long)] = new NetCodec<long>((writer, value) => writer.WriteSigned(value), reader => reader.ReadSigned()),
        [typeof(ulong)] = new NetCodec<ulong>((writer, value) => writer.WriteUnsigned(value), reader => reader.ReadUnsigned()),
        [typeof(float)] = new NetCodec<float>((writer, value) => writer.WriteFloat(value), reader => reader.ReadFloat()),
        [typeof(string)] = new NetCodec<string>((writer, value) => writer.WriteText(value), reader => reader.ReadText()),
        [typeof(ValueTuple)] = new NetCodec<ValueTuple>((_, _) => { }, _ => default),
    };

    public static object For(Type type)
    {
        if (Plain.TryGetValue(type, out object? plain))
            return plain;
        if (type.IsEnum)
            return Make(nameof(OfEnumeration), type);
        if (type.IsArray)
            return Make(nameof(OfArray), type.GetElementType()!);
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return Make(nameof(OfOptionalValue), inner);

        bool hasOwnForm = type.GetInterfaces().Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(INetValue<>));
        return Make(hasOwnForm ? nameof(OfOwnForm) : nameof(OfRecord), type);
    }

    private static object Make(string method, Type type) =>
        typeof(NetCodecs).GetMethod(method, BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(type)
            .Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null)!;

    private static NetCodec<T> OfOwnForm<T>() where T : INetValue<T> => new((writer, value) => value.Write(writer), T.Read);

    private static NetCodec<T> OfEnumeration<T>() where T : struct, Enum => new(
        (writer, value) => writer.WriteSigned(Unsafe.BitCast<T, int>(value)),
        reader => Unsafe.BitCast<int, T>(reader.ReadInt()) is var value && Enum.IsDefined(value)
            ? value
            : throw new NetProtocolException($"{value} is no {typeof(T).Name}."));

    private static NetCodec<T[]> OfArray<T>() => new(
        (writer, values) =>
        {
            writer.WriteCount(values.Length);
            foreach (T value in values)
                writer.Write(value);
        },
        reader =>
        {
            T[] values = new T[reader.ReadCount()];
            for (int i = 0; i < values.Length; i++)
                values[i] = reader.Read<T>();
            return values;
        });

    private static NetCodec<T?> OfOptionalValue<T>() where T : struct => Optional<T?>(
        (writer, value) => writer.Write(value.GetValueOrDefault()), reader => reader.Read<T>());

    private static NetCodec<T?> OfOptionalObject<T>() where T : class => Optional<T?>(
        (writer, value) => writer.Write(value!), reader => reader.Read<T>());

    private static NetCodec<T?> Optional<T>(Action<NetWriter, T> write, Func<NetReader, T> read) => new(
        (writer, value) =>
        {
            writer.WriteBool(value is not null);
            if (value is not null)
                write(writer, value);
        },
        reader => reader.ReadBool() ? read(reader) : default);

    /// <summary>A record is the parameters of its longest constructor, each read back from the member of its name.</summary>
    private static NetCodec<T> OfRecord<T>()
    {
        ConstructorInfo constructor = ConstructorOf(typeof(T));
        ParameterExpression writer = Expression.Parameter(typeof(NetWriter));
        ParameterExpression reader = Expression.Parameter(typeof(NetReader));
        ParameterExpression value = Expression.Parameter(typeof(T));
        List<Expression> writes = [];
        List<Expression> reads = [];
        foreach (ParameterInfo part in constructor.GetParameters())
        {
            Expression codec = Expression.Constant(IsOptional(part) ? Make(nameof(OfOptionalObject), part.ParameterType) : For(part.ParameterType));
            writes.Add(Expression.Invoke(Expression.Property(codec, nameof(NetCodec<>.Write)), writer, Expression.PropertyOrField(value, part.Name!)));
            reads.Add(Expression.Invoke(Expression.Property(codec, nameof(NetCodec<>.Read)), reader));
        }

        return new NetCodec<T>(
            Expression.Lambda<Action<NetWriter, T>>(Expression.Block(writes), writer, value).Compile(),
            Expression.Lambda<Func<NetReader, T>>(Expression.New(constructor, reads), reader).Compile());
    }

    private static ConstructorInfo ConstructorOf(Type type)
    {
        if (type == typeof(Vector2) || type == typeof(Vector3))
            return type.GetConstructor([.. type.GetFields().Select(field => field.FieldType)])!;

        return type.GetConstructors().MaxBy(constructor => constructor.GetParameters().Length) is { } longest && longest.GetParameters() is [_, ..]
            ? longest
            : throw new NotSupportedException($"A {type.Name} can't be sent.");
    }

    /// <summary>A text, an array or a record may be missing only where a record declares it so. A tuple can't declare that.</summary>
    private static bool IsOptional(ParameterInfo part) =>
        !part.ParameterType.IsValueType && !part.Member.DeclaringType!.IsGenericType
        && new NullabilityInfoContext().Create(part).ReadState == NullabilityState.Nullable;
}
