using System.Reflection;
using System.Runtime.CompilerServices;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Desktop;

/// <summary>
/// Makes the game's code ready to run. The runtime does that anyway when a method is called for the first time, but thousands of them
/// come at once when the first battle begins.
/// </summary>
internal static class CodeAhead
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static void Prepare()
    {
        Type[] known = [typeof(GameEngine), typeof(World), typeof(GameContent)];
        foreach (var type in known.SelectMany(type => type.Assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters || type.IsSubclassOf(typeof(Delegate)))
                continue;

            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
            {
                if (!method.IsAbstract && !method.ContainsGenericParameters)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }
}
