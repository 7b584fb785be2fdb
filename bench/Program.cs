Console.WriteLine("Ironwake bench");
